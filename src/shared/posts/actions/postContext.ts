import type { Guard } from '#/core/state/useGuard';
import type { GroupDetailsEntity } from '#/models/groups/records';

/** Where a post shows. It decides what can be done with the post there. */
export interface PostContext {
  /** The group that the page belongs to. Without one, what each post says of its own group will do. */
  readonly group?: GroupDetailsEntity;
  /** The posts of all groups stand together here. */
  readonly hasSeveralGroups?: boolean;
  /** Given by the post's own page. */
  readonly closePage?: () => unknown;
}

/** What can be done there also needs the page's guard, which tells how it went. */
export interface PostActionContext extends PostContext {
  readonly guard: Guard;
}
