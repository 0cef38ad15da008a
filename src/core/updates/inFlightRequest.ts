import { equals } from '#/core/records/equality';

/** The new values of some fields, or how they follow from the present ones. Told twice, it is the same as once. */
export type Patch<T> = Partial<T> | ((known: T) => Partial<T>);

/** What has become of one thing, as a channel or a list has told. */
interface RecordedUpdate {
  readonly source: unknown;
  readonly id: unknown;
  /** Undefined when the thing is gone. */
  readonly apply: ((thing: never) => unknown) | undefined;
}

/** Those whose answers are still on their way, the oldest first. */
const requestsInFlight = new Set<InFlightRequest>();

/** Changes on their way to the service: an answer can hardly have them yet. */
const optimisticUpdates = new Set<RecordedUpdate>();

/** The question whose answer is just being told of. */
let publishing: InFlightRequest | undefined;

/**
 * What is told while a question is under way. Its answer may be from before that, so this is laid over it,
 * field by field. Nobody has to remember it once the answer is there.
 */
export class InFlightRequest {
  readonly #updates = [...optimisticUpdates];

  record(update: RecordedUpdate): void {
    this.#updates.push(update);
  }

  /** The thing as it is by now, from what these have told of it. Undefined when it is gone. */
  applyRecordedUpdates<T>(item: T, id: unknown, ...sources: readonly unknown[]): T | undefined {
    let updated: T | undefined = item;
    for (const { source, id: updatedId, apply } of this.#updates) {
      if (updated === undefined) break;
      if (sources.includes(source) && equals(id, updatedId))
        updated = apply?.(updated as never) as T | undefined;
    }
    return updated;
  }

  /** Tells others of the answer: what was told meanwhile is known better. */
  publish(publishAll: () => void): void {
    const previousRequest = publishing;
    publishing = this;
    try {
      publishAll();
    } finally {
      publishing = previousRequest;
    }
  }
}

/** Asks the service something, and hears what is told until the answer is there. */
export async function trackRequest<T>(send: (inFlight: InFlightRequest) => Promise<T>): Promise<T> {
  const inFlight = new InFlightRequest();
  requestsInFlight.add(inFlight);
  try {
    return await send(inFlight);
  } finally {
    requestsInFlight.delete(inFlight);
  }
}

/** Has all questions under way hear it that are older than what is told. */
export function recordUpdate(update: RecordedUpdate): void {
  for (const request of requestsInFlight) {
    if (request === publishing) return;
    request.record(update);
  }
}

/** The same for a change that the service hasn't confirmed, until the returned function is called. */
export function recordOptimisticUpdate(update: RecordedUpdate): () => void {
  recordUpdate(update);
  optimisticUpdates.add(update);
  return () => optimisticUpdates.delete(update);
}

/** News as they are by now: what was told since the question whose answer they come from is laid over them. */
export function withNewerUpdates<T>(
  patch: Patch<T>,
  id: unknown,
  source: unknown,
): Patch<T> | undefined {
  return publishing && typeof patch !== 'function'
    ? publishing.applyRecordedUpdates(patch, id, source)
    : patch;
}

/** Records leave out by themselves what they don't have; of mere values, only those that stand there change. */
export function applyPatch<T>(item: T, patch: Patch<T>): T {
  const values = typeof patch === 'function' ? patch(item) : patch;
  if (isRecord(item)) return item.copyWith(values);
  const changed = Object.entries(values).filter(([name]) => name in (item as object));
  return { ...item, ...Object.fromEntries(changed) };
}

const isRecord = <T>(thing: T): thing is T & { copyWith(changes: object): T } =>
  typeof thing === 'object' && thing !== null && 'copyWith' in thing;
