import { sleep } from '#/core/sleep';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import type { HttpReply, HttpRequest } from './transport';

const MAX_RETRIES = 3;
const RETRY_DELAY_MS = 3_000;
/** After this time, a failed request isn't retried. */
const RETRY_TIMEOUT_MS = 20_000;

/**
 * Retries requests that fail without a response. Requests that aren't idempotent are only retried
 * if they have certainly not reached the server. Otherwise, points might be given twice.
 */
export class RetryInterceptor implements Interceptor {
  async onError(
    error: HttpError,
    originalRequest: HttpRequest,
    send: (request: HttpRequest) => Promise<HttpReply>,
  ): Promise<HttpReply | undefined> {
    const {
      retriesLeft = MAX_RETRIES,
      isIdempotent = false,
      firstSentAt = Date.now(),
    } = originalRequest;
    const isLost = error.kind !== 'badStatus' && error.kind !== 'cancelled';
    const isOver = retriesLeft === 0 || Date.now() - firstSentAt > RETRY_TIMEOUT_MS;
    if (!isLost || isOver || !(isIdempotent || error.wasNeverSent)) return undefined;
    await sleep(RETRY_DELAY_MS);
    try {
      return await send({ ...originalRequest, retriesLeft: retriesLeft - 1 });
    } catch (retryError) {
      // The last attempt may have reached the backend, so report its error. For idempotent
      // requests, the first error is reported.
      if (!isIdempotent) throw retryError;
      return undefined;
    }
  }
}
