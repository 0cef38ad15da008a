import { UpdateChannel } from '#/core/updates/updateChannel';
import type { CommentDetailEntity } from './records';

/** Updates of comments. `reload` takes the id of the post. */
export const commentUpdates = new UpdateChannel<CommentDetailEntity, 'commentId'>('commentId');
