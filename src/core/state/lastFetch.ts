import { nextMoment } from './moments';

/** Remembers when a page has last loaded one of its parts. */
export class LastFetch {
  #sentAt = nextMoment();
  #time = Date.now();
  #underWay = 0;

  get sentAt(): number {
    return this.#sentAt;
  }

  get isUnderWay(): boolean {
    return this.#underWay > 0;
  }

  /** In milliseconds; infinite after a failure. */
  get age(): number {
    return Date.now() - this.#time;
  }

  /** Takes note of a load, so that it isn't repeated when the user comes back right after it. */
  async note<T>(answer: Promise<T>): Promise<T> {
    this.#sentAt = nextMoment();
    this.#underWay += 1;
    try {
      const given = await answer;
      this.#time = Date.now();
      return given;
    } catch (error) {
      this.expire();
      throw error;
    } finally {
      this.#underWay -= 1;
    }
  }

  /** Has the part loaded again when the user comes back, however short they were away. */
  expire(): void {
    this.#time = Number.NEGATIVE_INFINITY;
  }
}
