/*
 * Carries what the rows and their actions share, so that they take one argument besides the
 * comment.
 */
import type { Guard } from '#/core/state/useGuard';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { Comments } from './useComments';

export interface CommentContext {
  readonly post: PostDetailsEntity;
  readonly groupId: string;
  readonly mayClap: boolean;
  readonly comments: Comments;
  readonly guard: Guard;
}
