import { nextTimestamp } from '#/core/updates/logicalClock';

export class LastFetch {
  #sentAt = nextTimestamp();
  #lastResponseAt = Date.now();
  #inFlightCount = 0;

  get sentAt(): number {
    return this.#sentAt;
  }

  get isInFlight(): boolean {
    return this.#inFlightCount > 0;
  }

  /** Milliseconds since the last response. `Infinity` after a failure. */
  get age(): number {
    return Date.now() - this.#lastResponseAt;
  }

  /** Records a request, so that it isn't repeated if the page is shown again shortly afterwards. */
  async track<T>(response: Promise<T>): Promise<T> {
    this.#sentAt = nextTimestamp();
    this.#inFlightCount += 1;
    try {
      const value = await response;
      this.#lastResponseAt = Date.now();
      return value;
    } catch (error) {
      this.markStale();
      throw error;
    } finally {
      this.#inFlightCount -= 1;
    }
  }

  /** Makes sure that the data is refetched when the page is shown again. */
  markStale(): void {
    this.#lastResponseAt = Number.NEGATIVE_INFINITY;
  }
}
