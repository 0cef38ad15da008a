import type { AppException } from '#/core/failures/appException';
import { equals } from '#/core/records/equality';
import { anything, held, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';
import type { Follower, Updates } from './updates';

export class AnswerState extends record('AnswerState', {
  value: anything().optional(),
  isLoading: truth().or(true),
  /** Why the latest load has brought nothing. */
  loadFailure: held<AppException>(),
}) {}

interface AnswerOptions<T> {
  /** Brings what is learnt of the same thing elsewhere. */
  readonly follows?: Updates<T>;
  /** What is known already, to show until the answer comes. */
  readonly known?: T;
}

/** Keeps the one answer that a page shows; `useQuery` makes it. */
export class AnswerBloc<T, I> extends BaseFeatureBloc<AnswerState> implements Follower<T> {
  readonly #follows: Updates<T> | undefined;
  #input: I | undefined;

  constructor(
    private readonly ask: (input: I) => Promise<T>,
    { follows, known }: AnswerOptions<T> = {},
  ) {
    super(new AnswerState({ value: known }));
    this.#follows = follows;
    follows?.follow(this);
  }

  /** Asks for something else: the answer to the earlier question leaves the screen at once. */
  open(input: I): Promise<void> {
    const isOther = this.#input !== undefined && !equals(input, this.#input);
    if (isOther) this.emit(new AnswerState());
    this.#input = input;
    return this.reload();
  }

  /** Asks again. The last answer stays meanwhile, and for good should there be no newer one. */
  readonly reload = (): Promise<void> =>
    this.load(async () => ({ value: await this.ask(this.#input as I) }), {
      busy: 'isLoading',
      newest: 'answer',
      reportError: this.state.value === undefined ? 'never' : true,
    });

  change(id: string, change: (thing: T) => T): void {
    const value = this.state.value as T | undefined;
    if (value !== undefined && this.#follows?.idOf(value) === id) {
      this.emit({ value: change(value) });
    }
  }

  /** A page whose thing is gone says so itself: it may be the one that has removed it. */
  remove(): void {}
}
