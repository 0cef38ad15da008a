import { singleton } from '#/core/locator/services';
import type { Interceptor } from './interceptor';
import type { HttpReply } from './transport';

/**
 * Estimates the backend's time from the headers of its responses, because the device's clock may be
 * wrong.
 */
class BackendClock implements Interceptor {
  #delay = 0;

  /**
   * The current time in milliseconds since 1970. It is never earlier than the backend's time, so
   * that new data doesn't seem to come from the future.
   */
  get now(): number {
    return Date.now() + Math.max(0, this.#delay);
  }

  onReply({ headers }: HttpReply): void {
    const responseTime = Date.parse(headers.get('date') ?? '');
    if (!Number.isNaN(responseTime)) this.#delay = responseTime - Date.now();
  }
}

export const backendClock = singleton(() => new BackendClock());
