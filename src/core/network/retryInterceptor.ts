import { pause } from '#/core/pause';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import type { HttpReply, HttpRequest } from './transport';

const retries = 3;
const timeBetween = 3_000;
/** After this time the failure is reported instead of trying again, in milliseconds. */
const patience = 20_000;

/**
 * Sends a lost call again. What changes something is repeated only when the server can't have seen
 * it: points must not be given twice.
 */
export class RetryInterceptor implements Interceptor {
  async onError(
    error: HttpError,
    asked: HttpRequest,
    send: (request: HttpRequest) => Promise<HttpReply>,
  ): Promise<HttpReply | undefined> {
    const { retriesLeft = retries, mayRepeat = false, firstSentAt = Date.now() } = asked;
    const isLost = error.kind !== 'badStatus' && error.kind !== 'cancelled';
    const isOver = retriesLeft === 0 || Date.now() - firstSentAt > patience;
    if (!isLost || isOver || !(mayRepeat || error.neverArrived)) return undefined;
    await pause(timeBetween);
    try {
      return await send({ ...asked, retriesLeft: retriesLeft - 1 });
    } catch (latest) {
      // A change may have been made by an attempt that got through. Otherwise the first failure counts.
      if (!mayRepeat) throw latest;
      return undefined;
    }
  }
}
