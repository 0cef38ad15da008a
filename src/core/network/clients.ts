import { appInfoService } from '#/core/config/appInfoService';
import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { nativeHttp } from '#/platform/nativeHttp';
import { ApiClient } from './apiClient';
import { backendAddress } from './backendAddress';
import { backendClock } from './backendClock';
import { connectivityChecker } from './connectivityChecker';
import { HeaderInterceptor } from './headerInterceptor';
import { createHttpClient, evenTimeouts, type HttpClient } from './httpClient';
import type { Interceptor } from './interceptor';
import { LoggingInterceptor } from './loggingInterceptor';
import { nativeTransport } from './nativeTransport';
import { SessionInterceptor } from './sessionInterceptor';
import type { Timeouts, Transport } from './transport';
import { webTransport } from './webTransport';

/** Replaced in a test, it is all that stands between the app and a backend of the test's own. */
export const transport = single<Transport>(() => {
  const http = nativeHttp();
  return http ? nativeTransport(http) : webTransport;
});

function client(interceptors: readonly Interceptor[], timeouts?: Timeouts): HttpClient {
  const isConnected = () => connectivityChecker().isConnected();
  return createHttpClient(interceptors, { transport: transport(), isConnected, timeouts });
}

const withAnswers = () => [new SessionInterceptor(session()), new LoggingInterceptor(session())];

/** The user's backend. */
export const apiClient = single(() => {
  const headers = new HeaderInterceptor(
    session(),
    preferences(),
    () => appInfoService().packageInfo,
  );
  return new ApiClient(
    client([headers, backendClock(), ...withAnswers()]),
    (path: string, { body, backend = session().baseUrl }) => backendAddress(path, backend, body),
  );
});

/** Full addresses, which get neither the session nor anything else about the app. */
export const externalApiClient = single(
  () => new ApiClient(client(withAnswers()), (address: URL) => address),
);

/** Large files, straight to their storage. */
export const uploadClient = single(() => client([], evenTimeouts(60_000)));
