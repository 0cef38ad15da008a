import { UpdateChannel } from '#/core/updates/updateChannel';
import type { CommentDetailEntity } from './records';

/** What is learnt of comments. The place of a new one is the post that it stands below. */
export const commentUpdates = new UpdateChannel<CommentDetailEntity, 'commentId'>('commentId');
