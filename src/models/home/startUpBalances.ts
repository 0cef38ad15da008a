import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { fetchAppStartUpData } from '#/models/home/operations';

/** What the home page shows first: what the user can give, and what they can spend. */
export async function loadStartUpBalances() {
  const balances = await run(fetchAppStartUpData);
  await preferences().setAll({
    userBalanceCurrency: balances.pointsValueCurrency.toUpperCase(),
    userBalancePoints: balances.availableBalance,
    userBalancePointsEquivalent: balances.pointsEquivalent,
    userRedeemPoints: balances.points,
  });
  return { appStartUpEntity: balances };
}
