import { equals } from '#/core/records/equality';

/** The new values of some fields, or how they follow from the present ones. Told twice, it is the same as once. */
export type News<T> = Partial<T> | ((known: T) => Partial<T>);

/** What has become of one thing, as a channel or a list has told. */
interface Fact {
  readonly by: unknown;
  readonly id: unknown;
  /** Undefined when the thing is gone. */
  readonly change: ((thing: never) => unknown) | undefined;
}

/** Those whose answers are still on their way, the oldest first. */
const questions = new Set<Told>();

/** Changes on their way to the service: an answer can hardly have them yet. */
const assumed = new Set<Fact>();

/** The question whose answer is just being told of. */
let answered: Told | undefined;

/**
 * What is told while a question is under way. Its answer may be from before that, so this is laid over it,
 * field by field. Nobody has to remember it once the answer is there.
 */
export class Told {
  readonly #facts = [...assumed];

  hear(fact: Fact): void {
    this.#facts.push(fact);
  }

  /** The thing as it is by now, from what these have told of it. Undefined when it is gone. */
  over<T>(thing: T, id: unknown, ...by: readonly unknown[]): T | undefined {
    let now: T | undefined = thing;
    for (const { by: teller, id: each, change } of this.#facts) {
      if (now === undefined) break;
      if (by.includes(teller) && equals(id, each)) now = change?.(now as never) as T | undefined;
    }
    return now;
  }

  /** Tells others of the answer: what was told meanwhile is known better. */
  answer(tell: () => void): void {
    const before = answered;
    answered = this;
    try {
      tell();
    } finally {
      answered = before;
    }
  }
}

/** Asks the service something, and hears what is told until the answer is there. */
export async function asking<T>(ask: (told: Told) => Promise<T>): Promise<T> {
  const told = new Told();
  questions.add(told);
  try {
    return await ask(told);
  } finally {
    questions.delete(told);
  }
}

/** Has all questions under way hear it that are older than what is told. */
export function tell(fact: Fact): void {
  for (const question of questions) {
    if (question === answered) return;
    question.hear(fact);
  }
}

/** The same for a change that the service hasn't confirmed, until the returned function is called. */
export function assume(fact: Fact): () => void {
  tell(fact);
  assumed.add(fact);
  return () => assumed.delete(fact);
}

/** News as they are by now: what was told since the question whose answer they come from is laid over them. */
export function upToDate<T>(news: News<T>, id: unknown, by: unknown): News<T> | undefined {
  return answered && typeof news !== 'function' ? answered.over(news, id, by) : news;
}

/** Records leave out by themselves what they don't have; of mere values, only those that stand there change. */
export function withNews<T>(thing: T, news: News<T>): T {
  const values = typeof news === 'function' ? news(thing) : news;
  if (isRecord(thing)) return thing.copyWith(values);
  const changed = Object.entries(values).filter(([name]) => name in (thing as object));
  return { ...thing, ...Object.fromEntries(changed) };
}

const isRecord = <T>(thing: T): thing is T & { copyWith(changes: object): T } =>
  typeof thing === 'object' && thing !== null && 'copyWith' in thing;
