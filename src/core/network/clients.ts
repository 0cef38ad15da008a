import { appInfoService } from '#/core/config/appInfoService';
import { singleton } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { nativeHttp } from '#/platform/nativeHttp';
import { ApiClient } from './apiClient';
import { backendClock } from './backendClock';
import { backendUrl } from './backendUrl';
import { connectivityChecker } from './connectivityChecker';
import { HeaderInterceptor } from './headerInterceptor';
import { createHttpClient, equalTimeouts, type HttpClient } from './httpClient';
import type { Interceptor } from './interceptor';
import { LoggingInterceptor } from './loggingInterceptor';
import { nativeTransport } from './nativeTransport';
import { SessionInterceptor } from './sessionInterceptor';
import type { Timeouts, Transport } from './transport';
import { webTransport } from './webTransport';

/** Sends all requests of the app. Tests replace it with a fake backend. */
export const transport = singleton<Transport>(() => {
  const http = nativeHttp();
  return http ? nativeTransport(http) : webTransport;
});

function httpClient(interceptors: readonly Interceptor[], timeouts?: Timeouts): HttpClient {
  const isConnected = () => connectivityChecker().isConnected();
  return createHttpClient(interceptors, { transport: transport(), isConnected, timeouts });
}

const replyInterceptors = () => [
  new SessionInterceptor(session()),
  new LoggingInterceptor(session()),
];

/** Sends requests to the user's backend. */
export const apiClient = singleton(() => {
  const headers = new HeaderInterceptor(
    session(),
    preferences(),
    () => appInfoService().packageInfo,
  );
  return new ApiClient(
    httpClient([headers, backendClock(), ...replyInterceptors()]),
    (path: string, { body, backend = session().baseUrl }) => backendUrl(path, backend, body),
  );
});

/** Sends requests to any URL, without the session or other data about the app. */
export const externalApiClient = singleton(
  () => new ApiClient(httpClient(replyInterceptors()), (url: URL) => url),
);

/** Uploads large files directly to their storage. */
export const uploadClient = singleton(() => httpClient([], equalTimeouts(60_000)));
