import type { Guard } from '#/core/state/useGuard';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { Comments } from './useComments';

/** The post and page to which a comment belongs. */
export interface CommentContext {
  readonly post: PostDetailsEntity;
  readonly groupId: string;
  /** Whether the user is a member of the group. */
  readonly mayClap: boolean;
  readonly comments: Comments;
  readonly guard: Guard;
}
