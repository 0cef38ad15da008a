import type { AppException } from '#/core/failures/appException';
import { Refusal } from '#/core/failures/refusal';
import { equals } from '#/core/records/equality';
import { anything, held, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';
import { asking, withNews } from './told';
import type { Followed, Follower } from './updates';

export class AnswerState extends record('AnswerState', {
  value: anything().optional(),
  isLoading: truth().or(true),
  /** Why the latest load has brought nothing. */
  loadFailure: held<AppException>(),
}) {}

export interface AnswerOptions<T> {
  /** The channel whose news change this answer. */
  readonly follows?: Followed<T>;
  /** What is known already, to show until the answer comes. */
  readonly known?: T;
}

/** Keeps the one answer that a page shows; `useQuery` makes it. */
export class AnswerBloc<T, I> extends BaseFeatureBloc<AnswerState> {
  readonly #follows: Followed<T> | undefined;
  #question: { readonly input: I } | undefined;

  constructor(
    private readonly ask: (input: I) => Promise<T>,
    { follows, known }: AnswerOptions<T> = {},
  ) {
    super(new AnswerState({ value: known }));
    this.#follows = follows;
  }

  /**
   * Asks for something else: the answer to the earlier question leaves the screen at once. Whoever comes back
   * to the same question, as in a tab, has its answer, and hears nothing of it when there is no newer one.
   */
  open(input: I, { isQuiet = false } = {}): Promise<void> {
    const isSame = this.#question && equals(input, this.#question.input);
    if (this.#question && !isSame) this.emit(new AnswerState());
    this.#question = { input };
    const isBack = isSame && this.state.value !== undefined;
    return isQuiet || isBack ? this.refetch() : this.reload();
  }

  /** Asks again in the background: what shows stays until the new answer is there. */
  readonly refetch = async (): Promise<void> => {
    const question = this.#question;
    if (!question) return;
    const isAwaited = this.state.isLoading && this.state.value === undefined;
    if (isAwaited) return this.#askAgain(false);
    await this.load(() => this.#answerOrRefusal(question.input), {
      busy: 'isLoading',
      newest: 'answer',
      isQuiet: true,
    });
  };

  /** The answer, and over it what was told of the thing until it came. */
  #answer(input: I): Promise<T> {
    return asking(async (told) => {
      const value = await this.ask(input);
      if (!this.#follows || value === undefined) return value;
      return told.over(value, this.#follows.idOf(value), this.#follows) ?? value;
    });
  }

  /** A refusal counts as an answer: the thing may be gone, and its page has to close. */
  async #answerOrRefusal(input: I): Promise<{ value: T } | { loadFailure: AppException }> {
    try {
      return { value: await this.#answer(input) };
    } catch (failure) {
      if (failure instanceof Refusal) return { loadFailure: failure };
      throw failure;
    }
  }

  /** Asks again. The last answer stays meanwhile, and for good should there be no newer one. */
  readonly reload = (): Promise<void> => this.#askAgain(true);

  async #askAgain(isWanted: boolean): Promise<void> {
    const question = this.#question;
    if (!question) return;
    await this.load(async () => ({ value: await this.#answer(question.input) }), {
      busy: 'isLoading',
      newest: 'answer',
      reportError: this.state.value === undefined ? 'never' : isWanted,
    });
  }

  /**
   * It has no `remove`: a page closes by itself when its thing is gone, since it may have removed that
   * itself. A refused `reload` isn't reported: the user would take it for a failure of the change that has
   * caused it.
   */
  readonly follower = {
    change: (id, news) => {
      if (this.#isAbout(id)) this.emit({ value: withNews(this.state.value, news) });
    },
    reload: (place?: string) => {
      if (place === undefined || this.#isAbout(place)) return this.#askAgain(false);
    },
  } satisfies Follower;

  #isAbout(id: string): boolean {
    const value = this.state.value as T | undefined;
    return value !== undefined && this.#follows?.idOf(value) === id;
  }
}
