import type { AppException } from '#/core/failures/appException';
import { RejectedException } from '#/core/failures/rejectedException';
import { equals } from '#/core/records/equality';
import { anyValue, boolean, reference } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { applyPatch, trackRequest } from '../updates/inFlightRequest';
import type { ItemChannel, Subscriber } from '../updates/updateChannel';
import { BaseFeatureBloc } from './baseFeatureBloc';

export class AnswerState extends record('AnswerState', {
  value: anyValue().optional(),
  isLoading: boolean().withDefault(true),
  /** Why the latest load has brought nothing. */
  loadFailure: reference<AppException>(),
}) {}

export interface AnswerOptions<T> {
  /** The channel whose news change this answer. */
  readonly updatedBy?: ItemChannel<T>;
  /** What is known already, to show until the answer comes. */
  readonly initialData?: T;
}

/** Keeps the one answer that a page shows; `useQuery` makes it. */
export class AnswerBloc<T, I> extends BaseFeatureBloc<AnswerState> {
  readonly #updatedBy: ItemChannel<T> | undefined;
  #request: { readonly input: I } | undefined;

  constructor(
    private readonly fetchValue: (input: I) => Promise<T>,
    { updatedBy, initialData }: AnswerOptions<T> = {},
  ) {
    super(new AnswerState({ value: initialData }));
    this.#updatedBy = updatedBy;
  }

  /**
   * Asks for something else: the answer to the earlier question leaves the screen at once. Whoever comes back
   * to the same question, as in a tab, has its answer, and hears nothing of it when there is no newer one.
   */
  open(input: I, { isQuiet = false } = {}): Promise<void> {
    const isSame = this.#request && equals(input, this.#request.input);
    if (this.#request && !isSame) this.emit(new AnswerState());
    this.#request = { input };
    const isBack = isSame && this.state.value !== undefined;
    return isQuiet || isBack ? this.refetch() : this.reload();
  }

  /** Asks again in the background: what shows stays until the new answer is there. */
  readonly refetch = async (): Promise<void> => {
    const request = this.#request;
    if (!request) return;
    const isAwaited = this.state.isLoading && this.state.value === undefined;
    if (isAwaited) return this.#refetchValue(false);
    await this.load(() => this.#fetchOrRejection(request.input), {
      loadingField: 'isLoading',
      latestOnlyKey: 'answer',
      isInBackground: true,
    });
  };

  /** The answer, and over it what was told of the thing until it came. */
  #fetch(input: I): Promise<T> {
    return trackRequest(async (inFlight) => {
      const value = await this.fetchValue(input);
      if (!this.#updatedBy || value === undefined) return value;
      return (
        inFlight.applyRecordedUpdates(value, this.#updatedBy.idOf(value), this.#updatedBy) ?? value
      );
    });
  }

  /** A refusal counts as an answer: the thing may be gone, and its page has to close. */
  async #fetchOrRejection(input: I): Promise<{ value: T } | { loadFailure: AppException }> {
    try {
      return { value: await this.#fetch(input) };
    } catch (failure) {
      if (failure instanceof RejectedException) return { loadFailure: failure };
      throw failure;
    }
  }

  /** Asks again. The last answer stays meanwhile, and for good should there be no newer one. */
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
   * It has no `remove`: a page closes by itself when its thing is gone, since it may have removed that
   * itself. A refused `reload` isn't reported: the user would take it for a failure of the change that has
   * caused it.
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
