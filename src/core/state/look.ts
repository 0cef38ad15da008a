import { nextMoment } from './moments';

/** One thing that a page asks for, and when it last did. */
export class Look {
  #sentAt = nextMoment();
  #time = Date.now();
  #underWay = 0;

  get sentAt(): number {
    return this.#sentAt;
  }

  get isUnderWay(): boolean {
    return this.#underWay > 0;
  }

  /** In milliseconds. What has failed is as old as can be. */
  get age(): number {
    return Date.now() - this.#time;
  }

  /** The answer that the page waits for, or has got by itself: it need not be asked for again at once. */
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

  /** It is looked at again when the user comes back, however short they were away. */
  expire(): void {
    this.#time = Number.NEGATIVE_INFINITY;
  }
}
