import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';

/** What a co-owner has of a budget; nothing once they share it no longer. */
export const shareIn = (
  { shares }: Pick<OpenBudget, 'shares'>,
  entityId: string,
): ShareBudgetCoOwnerDomain | undefined => shares.find((share) => share.entityId === entityId);

/** Among colleagues the first name will do. Who has left may have only their address. */
export const firstNameOf = ({ entityUser }: ShareBudgetCoOwnerDomain): string =>
  entityUser.name.trim().split(' ', 1).join() || entityUser.email;

/** What changes in a budget when a co-owner gets more of it; with a negative number, less. */
export const shared = ({ balance, shares }: OpenBudget, entityId: string, points: number) => ({
  balance: balance - points,
  shares: shares.map((share) =>
    share.entityId === entityId ? share.copyWith({ balance: share.balance + points }) : share,
  ),
});
