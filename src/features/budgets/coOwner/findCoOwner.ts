import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';

/** Returns a co-owner's share of a budget, or `undefined` if they have none. */
export const findCoOwner = (
  { shares }: Pick<OpenBudget, 'shares'>,
  entityId: string,
): ShareBudgetCoOwnerDomain | undefined => shares.find((share) => share.entityId === entityId);

/** Returns the first name, or the email address of a colleague who has left and has no name. */
export const coOwnerFirstName = ({ entityUser }: ShareBudgetCoOwnerDomain): string =>
  entityUser.name.trim().split(' ', 1).join() || entityUser.email;
