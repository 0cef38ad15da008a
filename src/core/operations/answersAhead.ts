import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { hashOf } from '#/core/records/equality';
import type { Operation } from './operation';

/** An answer that hasn't been fetched by then is dropped as outdated, in milliseconds. */
const FRESH = 10_000;

/**
 * Answers to what the first pages will ask, asked for while their code is still on its way. The first `run`
 * of the same question gets each, unless another user has signed in by then.
 */
class AnswersAhead {
  readonly #answers = new Map<string, Promise<unknown>>();

  keep<I, R, T>(operation: Operation<I, R, T>, input: I, answer: Promise<T>): void {
    const key = keyOf(operation, input);
    this.#answers.set(key, answer);
    const drop = () => {
      if (this.#answers.get(key) === answer) this.#answers.delete(key);
    };
    // After a failure the question is asked anew, as by "Try Again".
    answer.catch(drop);
    setTimeout(drop, FRESH);
  }

  /** They are in another language than the app by now. */
  forget(): void {
    this.#answers.clear();
  }

  take<I, R, T>(operation: Operation<I, R, T>, input: I): Promise<T> | undefined {
    if (this.#answers.size === 0) return undefined;
    const key = keyOf(operation, input);
    const answer = this.#answers.get(key);
    this.#answers.delete(key);
    return answer as Promise<T> | undefined;
  }
}

/** What is sent makes two questions the same, whatever else a page knows when it asks. */
const keyOf = <I, R, T>({ query, variables }: Operation<I, R, T>, input: I) =>
  `${preferences().get('user_id')} ${query} ${hashOf(variables?.(input))}`;

export const answersAhead = single(() => new AnswersAhead());
