import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';

/** What a co-owner has of a budget; nothing once they share it no longer. */
export const findCoOwner = (
  { shares }: Pick<OpenBudget, 'shares'>,
  entityId: string,
): ShareBudgetCoOwnerDomain | undefined => shares.find((share) => share.entityId === entityId);

/** Among colleagues the first name will do. Who has left may have only their address. */
export const coOwnerFirstName = ({ entityUser }: ShareBudgetCoOwnerDomain): string =>
  entityUser.name.trim().split(' ', 1).join() || entityUser.email;
