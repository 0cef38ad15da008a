import type { AppException } from '#/core/failures/appException';
import { RejectedException } from '#/core/failures/rejectedException';
import { equals } from '#/core/records/equality';
import { anyValue, boolean, reference } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { applyPatch, trackRequest } from '#/core/updates/inFlightRequest';
import type { ItemChannel, Subscriber } from '#/core/updates/updateChannel';
import { BaseFeatureBloc } from './baseFeatureBloc';

export class AnswerState extends record('AnswerState', {
  value: anyValue().optional(),
  isLoading: boolean().withDefault(true),
  loadFailure: reference<AppException>(),
}) {}

export interface AnswerOptions<T> {
  /** The channel whose updates change the value. */
  readonly updatedBy?: ItemChannel<T>;
  readonly initialData?: T;
}

/** Fetches a value and keeps it up to date. Pages use it through `useQuery`. */
export class AnswerBloc<T, I> extends BaseFeatureBloc<AnswerState> {
  #fetchValue: (input: I) => Promise<T>;
  #updatedBy: ItemChannel<T> | undefined;
  #request: { readonly input: I } | undefined;

  constructor(
    fetchValue: (input: I) => Promise<T>,
    { updatedBy, initialData }: AnswerOptions<T> = {},
  ) {
    super(new AnswerState({ value: initialData }));
    this.#fetchValue = fetchValue;
    this.#updatedBy = updatedBy;
  }

  /** Replaces the function and the channel, for later requests. */
  setSource(fetchValue: (input: I) => Promise<T>, updatedBy: ItemChannel<T> | undefined): void {
    this.#fetchValue = fetchValue;
    this.#updatedBy = updatedBy;
  }

  /**
   * Fetches the value for this input. If the input has changed, the old value is cleared first. If
   * it is the same, as after a change of tabs, the old value stays until the response arrives, and
   * errors aren't shown.
   */
  open(input: I, { hidesErrors = false } = {}): Promise<void> {
    const isSame = this.#request && equals(input, this.#request.input);
    if (this.#request && !isSame) this.emit(new AnswerState());
    this.#request = { input };
    const isCached = isSame && this.state.value !== undefined;
    return hidesErrors || isCached ? this.refetch() : this.reload();
  }

  /** Fetches the value again in the background, without showing errors. */
  readonly refetch = async (): Promise<void> => {
    const request = this.#request;
    if (!request) return;
    const isFirstLoad = this.state.isLoading && this.state.value === undefined;
    if (isFirstLoad) return this.#refetchValue(false);
    await this.load(() => this.#fetchOrRejection(request.input), {
      loadingField: 'isLoading',
      latestOnlyKey: 'answer',
      isInBackground: true,
    });
  };

  /** Fetches the value, and applies newer updates on top of the response. */
  #fetch(input: I): Promise<T> {
    return trackRequest(async (inFlight) => {
      const value = await this.#fetchValue(input);
      if (!this.#updatedBy || value === undefined) return value;
      return (
        inFlight.applyRecordedUpdates(value, this.#updatedBy.idOf(value), this.#updatedBy) ?? value
      );
    });
  }

  /**
   * Returns a rejection as `loadFailure`. The item may have been removed, and then its page must
   * close.
   */
  async #fetchOrRejection(input: I): Promise<{ value: T } | { loadFailure: AppException }> {
    try {
      return { value: await this.#fetch(input) };
    } catch (failure) {
      if (failure instanceof RejectedException) return { loadFailure: failure };
      throw failure;
    }
  }

  /** Fetches the value again for a user who waits for it. If that fails, the old value stays. */
  readonly reload = (): Promise<void> => this.#refetchValue(true);

  async #refetchValue(isUserWaiting: boolean): Promise<void> {
    const request = this.#request;
    if (!request) return;
    await this.load(async () => ({ value: await this.#fetch(request.input) }), {
      loadingField: 'isLoading',
      latestOnlyKey: 'answer',
      reportError: this.state.value === undefined ? 'never' : isUserWaiting,
    });
  }

  /**
   * Subscribes to the channel. There is no `remove`, since pages close themselves when their item
   * is removed. A failed `reload` isn't reported, since it would look like a failure of the user's
   * last action.
   */
  readonly subscriber = {
    change: (id, patch) => {
      if (this.#hasId(id)) this.emit({ value: applyPatch(this.state.value, patch) });
    },
    reload: (changedId?: string) => {
      if (changedId === undefined || this.#hasId(changedId)) return this.#refetchValue(false);
    },
  } satisfies Subscriber;

  #hasId(id: string): boolean {
    const value = this.state.value as T | undefined;
    return value !== undefined && this.#updatedBy?.idOf(value) === id;
  }
}
