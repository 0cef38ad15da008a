import { UpdateChannel } from '#/core/updates/updateChannel';
import type { PostDetailsEntity } from './records';

/** What is learnt of posts. The place of a new one is its group. */
export const postUpdates = new UpdateChannel<PostDetailsEntity, 'postId'>('postId');
