import { UpdateChannel } from '#/core/updates/updateChannel';
import type { PostDetailsEntity } from './records';

/** Updates of posts. `reload` takes the id of the group. */
export const postUpdates = new UpdateChannel<PostDetailsEntity, 'postId'>('postId');
