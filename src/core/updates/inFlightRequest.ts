import { equals } from '#/core/records/equality';

/**
 * New values for some fields, or a function that derives them from the current item. It must be
 * idempotent, since it may be applied twice.
 */
export type Patch<T> = Partial<T> | ((current: T) => Partial<T>);

/** An update of one item, published by a channel or a list. */
interface RecordedUpdate {
  /** The channel or list that published the update. */
  readonly source: unknown;
  readonly id: unknown;
  /** Returns the updated item. `undefined` if the item was removed. */
  readonly apply: ((item: never) => unknown) | undefined;
}

/** Requests in flight, oldest first. */
const requestsInFlight = new Set<InFlightRequest>();

/** Optimistic updates, which responses may not include yet. */
const optimisticUpdates = new Set<RecordedUpdate>();

/** The request whose response is being published. */
let publishingRequest: InFlightRequest | undefined;

/**
 * Records the updates that are published while a request is in flight. The response may be older
 * than these, so they are applied on top of it.
 */
export class InFlightRequest {
  readonly #updates = [...optimisticUpdates];

  record(update: RecordedUpdate): void {
    this.#updates.push(update);
  }

  /**
   * Applies the updates that these channels or lists have published. Returns `undefined` if the
   * item was removed.
   */
  applyRecordedUpdates<T>(item: T, id: unknown, ...sources: readonly unknown[]): T | undefined {
    let updatedItem: T | undefined = item;
    for (const { source, id: updatedId, apply } of this.#updates) {
      if (updatedItem === undefined) break;
      if (sources.includes(source) && equals(id, updatedId))
        updatedItem = apply?.(updatedItem as never) as T | undefined;
    }
    return updatedItem;
  }

  /** Publishes a response, with newer updates applied on top. */
  publish(publishAll: () => void): void {
    const previousRequest = publishingRequest;
    publishingRequest = this;
    try {
      publishAll();
    } finally {
      publishingRequest = previousRequest;
    }
  }
}

/** Sends a request, and records all updates until its response arrives. */
export async function trackRequest<T>(send: (inFlight: InFlightRequest) => Promise<T>): Promise<T> {
  const inFlight = new InFlightRequest();
  requestsInFlight.add(inFlight);
  try {
    return await send(inFlight);
  } finally {
    requestsInFlight.delete(inFlight);
  }
}

/** Records an update in the requests that were sent before it. */
export function recordUpdate(update: RecordedUpdate): void {
  for (const request of requestsInFlight) {
    // The update comes from the response to this request. Responses to later requests are newer.
    if (request === publishingRequest) return;
    request.record(update);
  }
}

/**
 * Records an optimistic update in all requests, also later ones, until the returned function is
 * called.
 */
export function recordOptimisticUpdate(update: RecordedUpdate): () => void {
  recordUpdate(update);
  optimisticUpdates.add(update);
  return () => optimisticUpdates.delete(update);
}

/**
 * Applies newer updates to a patch that comes from a response. Returns `undefined` if the item was
 * removed.
 */
export function withNewerUpdates<T>(
  patch: Patch<T>,
  id: unknown,
  source: unknown,
): Patch<T> | undefined {
  return publishingRequest && typeof patch !== 'function'
    ? publishingRequest.applyRecordedUpdates(patch, id, source)
    : patch;
}

/** Applies a patch to an item. Ignores fields that the item doesn't have. */
export function applyPatch<T>(item: T, patch: Patch<T>): T {
  const values = typeof patch === 'function' ? patch(item) : patch;
  if (isRecord(item)) return item.copyWith(values);
  const changedFields = Object.entries(values).filter(([name]) => name in (item as object));
  return { ...item, ...Object.fromEntries(changedFields) };
}

const isRecord = <T>(item: T): item is T & { copyWith(changes: object): T } =>
  typeof item === 'object' && item !== null && 'copyWith' in item;
