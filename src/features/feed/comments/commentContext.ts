import type { Guard } from '#/core/state/useGuard';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { Comments } from './useComments';

/** Where comments show: below their post, on its own page. */
export interface CommentContext {
  readonly post: PostDetailsEntity;
  readonly groupId: string;
  /** False when the user isn't a member of the group. */
  readonly mayClap: boolean;
  readonly comments: Comments;
  readonly guard: Guard;
}
