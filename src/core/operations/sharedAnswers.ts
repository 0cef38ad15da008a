import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { momentOfLastChange, nextMoment } from '#/core/state/moments';
import type { Operation } from './operation';

interface Shared {
  readonly sentAt: number;
  readonly answer: Promise<unknown>;
  readonly isAhead: boolean;
}

/** In milliseconds. What is asked later, the user has asked for: it must not wait for an older call that hangs. */
const TOGETHER = 100;

/** An answer that was asked for ahead and hasn't been fetched by then is dropped as outdated. */
const FRESH = 10_000;

/**
 * Parts of a page that ask the same at the same time share the answer. What is asked ahead waits for the first
 * who wants to know it, unless another user has signed in by then.
 */
class SharedAnswers {
  readonly #answers = new Map<object, Map<string, Shared>>();

  find<I, R, T>(
    operation: Operation<I, R, T>,
    input: I,
    ask: () => Promise<T>,
    isAhead = false,
  ): Promise<T> {
    const key = `${preferences().get('user_id')} ${JSON.stringify(operation.variables?.(input))}`;
    const answers = this.#answers.get(operation) ?? new Map<string, Shared>();
    const known = answers.get(key);
    if (known?.isAhead) answers.delete(key);
    if (known && (known.isAhead || known.sentAt > momentOfLastChange())) {
      return known.answer as Promise<T>;
    }
    const shared = { sentAt: nextMoment(), answer: ask(), isAhead };
    this.#answers.set(operation, answers.set(key, shared));
    const drop = () => {
      if (answers.get(key) === shared) answers.delete(key);
    };
    const timer = setTimeout(drop, isAhead ? FRESH : TOGETHER);
    const end = () => {
      clearTimeout(timer);
      drop();
    };
    // After a failure the question is asked anew, as by "Try Again".
    shared.answer.then(isAhead ? undefined : end, end);
    return shared.answer;
  }

  /** They are in another language than the app by now. */
  forget(): void {
    this.#answers.clear();
  }
}

export const sharedAnswers = single(() => new SharedAnswers());
