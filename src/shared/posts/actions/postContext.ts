import type { Guard } from '#/core/state/useGuard';
import type { GroupDetailsEntity } from '#/models/groups/records';

/** The page on which a post is shown. It determines the available actions. */
export interface PostContext {
  /** The group of the page. Without it, permissions come from the group data in each post. */
  readonly group?: GroupDetailsEntity;
  readonly hasSeveralGroups?: boolean;
  /** Closes the page of the post. `undefined` on other pages. */
  readonly closePage?: () => unknown;
}

/** The page with its guard, which runs the actions and shows their errors. */
export interface PostActionContext extends PostContext {
  readonly guard: Guard;
}
