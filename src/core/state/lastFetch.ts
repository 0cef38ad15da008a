import { nextTimestamp } from '../updates/logicalClock';

/** Remembers when a page has last loaded one of its parts. */
export class LastFetch {
  #sentAt = nextTimestamp();
  #time = Date.now();
  #inFlightCount = 0;

  get sentAt(): number {
    return this.#sentAt;
  }

  get isInFlight(): boolean {
    return this.#inFlightCount > 0;
  }

  /** In milliseconds; infinite after a failure. */
  get age(): number {
    return Date.now() - this.#time;
  }

  /** Takes note of a load, so that it isn't repeated when the user comes back right after it. */
  async track<T>(response: Promise<T>): Promise<T> {
    this.#sentAt = nextTimestamp();
    this.#inFlightCount += 1;
    try {
      const value = await response;
      this.#time = Date.now();
      return value;
    } catch (error) {
      this.markStale();
      throw error;
    } finally {
      this.#inFlightCount -= 1;
    }
  }

  /** Has the part loaded again when the user comes back, however short they were away. */
  markStale(): void {
    this.#time = Number.NEGATIVE_INFINITY;
  }
}
