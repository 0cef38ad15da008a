import { connectivity } from '#/core/device';
import { single } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import type { ConnectionKind, Connectivity } from '#/platform/connectivity';

/** Whether the device is online. Where its network doesn't tell, the service has to answer. */
class ConnectivityChecker {
  constructor(
    private readonly connectivity: Pick<Connectivity, 'kind' | 'reaches'>,
    private readonly serviceAddress: () => string,
  ) {}

  async isConnected(): Promise<boolean> {
    return this.isOnlineFor(await this.connectivity.kind());
  }

  async isOnlineFor(kind: ConnectionKind): Promise<boolean> {
    if (kind === 'mobile' || kind === 'wifi') return true;
    const isReached = await this.connectivity.reaches(this.serviceAddress());
    AppLogger.info(isReached ? 'connected' : 'not connected', 'ConnectivityChecker');
    return isReached;
  }
}

export const connectivityChecker = single(
  () => new ConnectivityChecker(connectivity(), () => session().baseUrl.href),
);
