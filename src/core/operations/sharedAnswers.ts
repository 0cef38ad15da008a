import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { momentOfLastChange, nextMoment } from '#/core/state/moments';
import type { Operation } from './operation';

interface Shared {
  readonly sentAt: number;
  readonly answer: Promise<unknown>;
}

/** In milliseconds. What is asked later, the user has asked for: it must not wait for an older call that hangs. */
const TOGETHER = 100;

/** Parts of a page that ask the same at the same time share the answer. */
class SharedAnswers {
  readonly #answers = new Map<object, Map<string, Shared>>();

  find<I, R, T>(operation: Operation<I, R, T>, input: I, ask: () => Promise<T>): Promise<T> {
    const key = `${preferences().get('user_id')} ${JSON.stringify(operation.variables?.(input))}`;
    const answers = this.#answers.get(operation) ?? new Map<string, Shared>();
    const known = answers.get(key);
    if (known && known.sentAt > momentOfLastChange()) return known.answer as Promise<T>;
    const shared = { sentAt: nextMoment(), answer: ask() };
    this.#answers.set(operation, answers.set(key, shared));
    const drop = () => {
      if (answers.get(key) === shared) answers.delete(key);
    };
    const timer = setTimeout(drop, TOGETHER);
    const end = () => {
      clearTimeout(timer);
      drop();
    };
    shared.answer.then(end, end);
    return shared.answer;
  }
}

export const sharedAnswers = single(() => new SharedAnswers());
