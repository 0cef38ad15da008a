import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { fetchAppStartUpData } from '#/models/home/operations';
import { buildHomeShortcuts } from './homeShortcuts';

/** What the home page shows first: the user's points, and where to go from there. */
export async function loadStartUpFigures() {
  const figures = await run(fetchAppStartUpData);
  const stored = preferences();
  await stored.set('userBalanceCurrency', figures.pointsValueCurrency.toUpperCase());
  await stored.set('userBalancePoints', figures.availableBalance);
  await stored.set('userBalancePointsEquivalent', figures.pointsEquivalent);
  await stored.set('userRedeemPoints', figures.points);
  return { appStartUpEntity: figures, quickLinkList: buildHomeShortcuts() };
}
