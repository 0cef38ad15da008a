import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { fetchAppStartUpData } from '#/models/home/operations';

/** What the home page shows first: what the user can give, and what they can spend. */
export async function loadStartUpFigures() {
  const figures = await run(fetchAppStartUpData);
  const stored = preferences();
  await stored.set('userBalanceCurrency', figures.pointsValueCurrency.toUpperCase());
  await stored.set('userBalancePoints', figures.availableBalance);
  await stored.set('userBalancePointsEquivalent', figures.pointsEquivalent);
  await stored.set('userRedeemPoints', figures.points);
  return { appStartUpEntity: figures };
}
