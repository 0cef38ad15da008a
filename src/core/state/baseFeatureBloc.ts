import { AppLogger } from '#/core/logging/appLogger';
import { TypeNamed } from '#/core/logging/typeNamed';
import { Observable } from '#/core/observable';
import { equals, isPlainObject } from '#/core/records/equality';
import { print } from '#/core/records/printing';
import { type FailureReporter, type GuardOptions, runGuarded } from './runGuarded';

/** The fields of a state that change; the others stay as they are at that moment. */
type StateChanges<S> = S extends { copyWith(changes: infer C): unknown } ? C : never;
type BooleanField<S> = { [K in keyof S]: S[K] extends boolean ? K : never }[keyof S];

type CopyableState<S> = { copyWith(changes: object): S };

interface LoadOptions<S> extends Pick<GuardOptions, 'reportError'> {
  /** The field that is true while the load runs. */
  readonly loadingField?: BooleanField<S>;
  /** Of the loads under one name only the newest counts: an older one that answers late is ignored. */
  readonly latestOnlyKey?: string;
  /**
   * For a load in the background: what shows stays until the answer is there, and neither a loader nor a
   * failure is shown.
   */
  readonly isInBackground?: boolean;
}

/**
 * Keeps what a screen shows: events go in, immutable states come out.
 *
 *     export class CounterBloc extends BaseFeatureBloc<CounterState, CounterPressed | HistoryOpened> {
 *       constructor() {
 *         super(new CounterState());
 *         this.on(CounterPressed, ({ times }) => this.emit({ count: this.state.count + times }));
 *         this.on(HistoryOpened, () =>
 *           this.load(async () => ({ history: await fetchHistory() }), { loadingField: 'isShimmerLoading' }),
 *         );
 *       }
 *     }
 *
 * A view reads states (`useBloc`) and adds events. All else is for the handlers, which may stand in files of
 * their own.
 */
export abstract class BaseFeatureBloc<
  S extends object,
  E extends object = never,
> extends TypeNamed {
  readonly states: Observable<S>;
  /** The page that shows this holder's loader and failures; set by the code that makes the holder. */
  commonBloc: FailureReporter | undefined;
  readonly #handlers = new Map<unknown, (event: never) => unknown>();
  readonly #latestLoads = new Map<string, object>();
  #isClosed = false;

  constructor(initial: S) {
    super();
    this.states = new Observable(initial);
  }

  get state(): S {
    return this.states.value;
  }

  get isClosed(): boolean {
    return this.#isClosed;
  }

  /** Declares the handler of an event. It starts at once, and its runs may overlap. */
  on<Handled extends E>(
    type: new (...args: never[]) => Handled,
    handle: (event: Handled) => unknown,
  ): void {
    this.#handlers.set(type, handle);
  }

  /** Hands an event to its handler and ends with it. What the handler lets fail, the page shows. */
  async add(event: E): Promise<void> {
    if (this.#isClosed) {
      return AppLogger.error(`Cannot add new event ${event} because ${this.name} was closed`);
    }
    this.logInfo(() => `onEvent ${print(event)}`);
    const handle = this.#handlers.get(event.constructor);
    if (!handle) throw new TypeError(`${this.name} has no handler for ${event}`);
    await this.runGuarded(() => handle(event as never));
  }

  /** Changes fields of the current state, or replaces it as a whole. An equal state is not emitted. */
  emit(next: StateChanges<S> | NoInfer<S>): void {
    if (this.#isClosed) return;
    const state = isPlainObject(next)
      ? (this.state as CopyableState<S>).copyWith(next)
      : (next as S);
    if (!equals(this.state, state)) this.states.set(state);
  }

  /** Runs work with the page's way to show a failure and try again, and with its loader where asked for. */
  runGuarded(action: () => unknown, options: GuardOptions = {}): Promise<void> {
    return runGuarded(this, action, options);
  }

  /**
   * Runs work that answers with changes to the state, for what the screen shows in place. A failure
   * goes into `loadFailure`, or to the page where the state has no such field.
   */
  load(task: () => Promise<StateChanges<S>>, options: LoadOptions<S> = {}): Promise<void> {
    const { loadingField, latestOnlyKey, isInBackground, ...guard } = options;
    const run = {};
    if (latestOnlyKey) this.#latestLoads.set(latestOnlyKey, run);
    const emit = (changes: object, isBusy: boolean) => {
      if (latestOnlyKey && this.#latestLoads.get(latestOnlyKey) !== run) return;
      this.emit({ ...changes, ...(loadingField && { [loadingField]: isBusy }) } as StateChanges<S>);
    };
    const hasFailure = 'loadFailure' in this.state;
    if (isInBackground) {
      const mended = hasFailure && loadingField ? { loadFailure: undefined } : {};
      const show = async () => emit({ ...mended, ...((await task()) as object) }, false);
      return this.runGuarded(show, { reportError: 'never', onError: () => emit({}, false) });
    }
    return this.runGuarded(async () => emit((await task()) as object, false), {
      reportError: hasFailure ? 'never' : true,
      onStart: () => emit({ loadFailure: undefined }, true),
      onError: (loadFailure) => emit({ loadFailure }, false),
      ...guard,
    });
  }

  close(): void {
    this.#isClosed = true;
  }
}
