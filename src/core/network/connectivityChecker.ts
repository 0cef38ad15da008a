import { connectivity } from '#/core/device';
import { singleton } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import type { ConnectionKind, Connectivity } from '#/platform/connectivity';

/**
 * Checks whether the device is online. If the type of the network is unclear, it sends a request to
 * the backend.
 */
class ConnectivityChecker {
  constructor(
    private readonly connectivity: Pick<Connectivity, 'kind' | 'isReachable'>,
    private readonly backendUrl: () => string,
  ) {}

  async isConnected(): Promise<boolean> {
    return this.canReachBackend(await this.connectivity.kind());
  }

  async canReachBackend(kind: ConnectionKind): Promise<boolean> {
    if (kind === 'mobile' || kind === 'wifi') return true;
    const isReachable = await this.connectivity.isReachable(this.backendUrl());
    AppLogger.info(isReachable ? 'connected' : 'not connected', 'ConnectivityChecker');
    return isReachable;
  }
}

export const connectivityChecker = singleton(
  () => new ConnectivityChecker(connectivity(), () => session().baseUrl.href),
);
