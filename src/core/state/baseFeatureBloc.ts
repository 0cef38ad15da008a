import { AppLogger } from '#/core/logging/appLogger';
import { TypeNamed } from '#/core/logging/typeNamed';
import { Observable } from '#/core/observable';
import { equals, isPlainObject } from '#/core/records/equality';
import { print } from '#/core/records/printing';
import { type FailureReporter, type GuardOptions, runGuarded } from './runGuarded';

type StateChanges<S> = S extends { copyWith(changes: infer C): unknown } ? C : never;
type BooleanField<S> = { [K in keyof S]: S[K] extends boolean ? K : never }[keyof S];

type CopyableState<S> = { copyWith(changes: object): S };

interface LoadOptions<S> extends Pick<GuardOptions, 'reportError'> {
  readonly loadingField?: BooleanField<S>;
  /**
   * A key for the task. If several tasks with the same key run, only the latest may change the
   * state.
   */
  readonly latestOnlyKey?: string;
  /**
   * Whether the old state stays visible until the task succeeds, without a loading indicator or
   * errors.
   */
  readonly isInBackground?: boolean;
}

/**
 * Holds the state of a page. Views add events, and handlers emit new immutable states:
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
 * Views only use `useBloc` and `add`. All other members are for the handlers, which may be in
 * separate files.
 */
export abstract class BaseFeatureBloc<
  S extends object,
  E extends object = never,
> extends TypeNamed {
  readonly states: Observable<S>;
  /**
   * The page that shows the loading indicator and the errors of this bloc. `useOwnedBloc` sets it.
   */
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

  /**
   * Registers the handler of an event. Handlers start immediately, so several may run at the same
   * time.
   */
  on<Handled extends E>(
    type: new (...args: never[]) => Handled,
    handle: (event: Handled) => unknown,
  ): void {
    this.#handlers.set(type, handle);
  }

  /** Runs the handler of an event, and waits for it. The page shows its errors. */
  async add(event: E): Promise<void> {
    if (this.#isClosed) {
      return AppLogger.error(`Cannot add new event ${event} because ${this.name} was closed`);
    }
    this.logInfo(() => `onEvent ${print(event)}`);
    const handle = this.#handlers.get(event.constructor);
    if (!handle) throw new TypeError(`${this.name} has no handler for ${event}`);
    await this.runGuarded(() => handle(event as never));
  }

  /** Changes some fields of the current state, or replaces it. An equal state is not emitted. */
  emit(newState: StateChanges<S> | NoInfer<S>): void {
    if (this.#isClosed) return;
    const state = isPlainObject(newState)
      ? (this.state as CopyableState<S>).copyWith(newState)
      : (newState as S);
    if (!equals(this.state, state)) this.states.set(state);
  }

  /**
   * Runs an action. The page shows its errors with a retry button, and a loading indicator if
   * requested.
   */
  runGuarded(action: () => unknown, options: GuardOptions = {}): Promise<void> {
    return runGuarded(this, action, options);
  }

  /**
   * Runs a task and emits the changes that it returns. An error is emitted as `loadFailure`, or
   * shown by the page if the state has no such field.
   */
  load(task: () => Promise<StateChanges<S>>, options: LoadOptions<S> = {}): Promise<void> {
    const { loadingField, latestOnlyKey, isInBackground, ...guard } = options;
    const run = {};
    if (latestOnlyKey) this.#latestLoads.set(latestOnlyKey, run);
    const emit = (changes: object, isLoading: boolean) => {
      if (latestOnlyKey && this.#latestLoads.get(latestOnlyKey) !== run) return;
      this.emit({
        ...changes,
        ...(loadingField && { [loadingField]: isLoading }),
      } as StateChanges<S>);
    };
    const hasFailure = 'loadFailure' in this.state;
    if (isInBackground) {
      const clearedFailure = hasFailure && loadingField ? { loadFailure: undefined } : {};
      const action = async () => emit({ ...clearedFailure, ...((await task()) as object) }, false);
      return this.runGuarded(action, { reportError: 'never', onError: () => emit({}, false) });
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
