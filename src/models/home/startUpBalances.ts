import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { fetchAppStartUpData } from '#/models/home/operations';

/** Loads the points that the user can give or spend, and stores them for the next start. */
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
