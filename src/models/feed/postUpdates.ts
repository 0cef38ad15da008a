import { Updates } from '#/core/state/updates';
import type { PostDetailsEntity } from './records';

/** What is learnt of posts. The place of a new one is its group. */
export const postUpdates = new Updates<PostDetailsEntity, 'postId'>('postId');
