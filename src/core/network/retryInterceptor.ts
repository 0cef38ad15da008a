import { sleep } from '#/core/sleep';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import type { HttpReply, HttpRequest } from './transport';

const MAX_RETRIES = 3;
const RETRY_DELAY_MS = 3_000;
/** After this time the failure is reported instead of trying again, in milliseconds. */
const RETRY_TIMEOUT_MS = 20_000;

/**
 * Sends a lost call again. What changes something is repeated only when the server can't have seen
 * it: points must not be given twice.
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
    } catch (latest) {
      // A change may have been made by an attempt that got through. Otherwise the first failure counts.
      if (!isIdempotent) throw latest;
      return undefined;
    }
  }
}
