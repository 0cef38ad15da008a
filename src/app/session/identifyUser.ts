import { analyticsService } from '#/core/analytics/analyticsService';
import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { getTrackingAttributes } from '#/models/account/operations';

/** Identifies the user to the analytics service. Errors are only logged. */
export async function identifyUser(): Promise<void> {
  try {
    await analyticsService().identifyUser(await run(getTrackingAttributes));
  } catch (error) {
    AppLogger.error('The user was not identified', { name: 'identifyUser', error });
  }
}
