import { singleton } from '#/core/locator/services';
import type { Interceptor } from './interceptor';
import type { HttpReply } from './transport';

/** Learns from each reply how far the device's clock is behind the backend's. */
class BackendClock implements Interceptor {
  #behind = 0;

  /** In milliseconds since 1970. For this, nothing that the backend has made lies in the future. */
  get now(): number {
    return Date.now() + Math.max(0, this.#behind);
  }

  onReply({ headers }: HttpReply): void {
    const sent = Date.parse(headers.get('date') ?? '');
    if (!Number.isNaN(sent)) this.#behind = sent - Date.now();
  }
}

export const backendClock = singleton(() => new BackendClock());
