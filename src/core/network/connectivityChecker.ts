import { connectivity } from '#/core/device';
import { singleton } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import type { ConnectionKind, Connectivity } from '#/platform/connectivity';

/** Whether the device is online. Where its network doesn't tell, the service has to answer. */
class ConnectivityChecker {
  constructor(
    private readonly connectivity: Pick<Connectivity, 'kind' | 'isReachable'>,
    private readonly serviceAddress: () => string,
  ) {}

  async isConnected(): Promise<boolean> {
    return this.canReachBackend(await this.connectivity.kind());
  }

  async canReachBackend(kind: ConnectionKind): Promise<boolean> {
    if (kind === 'mobile' || kind === 'wifi') return true;
    const isReached = await this.connectivity.isReachable(this.serviceAddress());
    AppLogger.info(isReached ? 'connected' : 'not connected', 'ConnectivityChecker');
    return isReached;
  }
}

export const connectivityChecker = singleton(
  () => new ConnectivityChecker(connectivity(), () => session().baseUrl.href),
);
