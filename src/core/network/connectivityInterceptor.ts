/*
 * Stops a request before it is sent if the injected check finds no connection, and passes it on
 * unchanged otherwise.
 */
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { AppLogger } from '#/core/logging/appLogger';
import type { Interceptor } from './interceptor';
import type { HttpRequest } from './transport';

export class ConnectivityInterceptor implements Interceptor {
  constructor(private readonly isConnected: () => Promise<boolean>) {}

  async onRequest(request: HttpRequest): Promise<HttpRequest> {
    const isConnected = await this.isConnected();
    AppLogger.info(`Connectivity Interceptor:: ${isConnected}`, 'ConnectivityInterceptor');
    // Because this is thrown from `onRequest`, the attempt ends without reaching the transport or
    // `onError`.
    if (!isConnected) throw new RemoteException(RemoteExceptionKind.noInternet);
    return request;
  }
}
