import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { hashOf } from '#/core/records/equality';

/** An answer that nobody has fetched by then is no longer news, in milliseconds. */
const FRESH = 10_000;

/**
 * Answers to what the first pages will ask, asked for while their code is still on its way. The first
 * `run` of the same question gets each, unless somebody else is signed in by then.
 */
class AnswersAhead {
  readonly #answers = new Map<string, Promise<unknown>>();

  keep(query: string, input: unknown, answer: Promise<unknown>): void {
    const key = keyOf(query, input);
    this.#answers.set(key, answer);
    // Whoever takes it hears of a failure.
    answer.catch(() => {});
    setTimeout(() => this.#answers.delete(key), FRESH);
  }

  /** They are in another language than the app by now. */
  forget(): void {
    this.#answers.clear();
  }

  take(query: string, input: unknown): Promise<unknown> | undefined {
    if (this.#answers.size === 0) return undefined;
    const key = keyOf(query, input);
    const answer = this.#answers.get(key);
    this.#answers.delete(key);
    return answer;
  }
}

const keyOf = (query: string, input: unknown) =>
  `${preferences().get('user_id')} ${query} ${hashOf(input)}`;

export const answersAhead = single(() => new AnswersAhead());
