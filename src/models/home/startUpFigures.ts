import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { fetchAppStartUpData } from '#/models/home/operations';

/** What the home page shows first: what the user can give, and what they can spend. */
export async function loadStartUpFigures() {
  const figures = await run(fetchAppStartUpData);
  await preferences().setAll({
    userBalanceCurrency: figures.pointsValueCurrency.toUpperCase(),
    userBalancePoints: figures.availableBalance,
    userBalancePointsEquivalent: figures.pointsEquivalent,
    userRedeemPoints: figures.points,
  });
  return { appStartUpEntity: figures };
}
