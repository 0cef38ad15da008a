import { useEffect } from 'react';
import type { AppException } from '#/core/failures/appException';
import { ask, type Question } from '#/core/operations/ask';
import { AnswerBloc, type AnswerOptions } from './answerBloc';
import type { LastFetch } from './lastFetch';
import type { Channel } from './updates';
import { useBloc } from './useBloc';
import { useEqual } from './useEqual';
import { useFollow } from './useFollow';
import { useOwnedBloc } from './useOwnedBloc';
import { useLastFetch } from './useRefetch';

export interface Query<T> {
  /** The answer, from the moment it is there. */
  readonly value: T | undefined;
  readonly isLoading: boolean;
  readonly loadFailure: AppException | undefined;
  /** Asks again; the page tells should that fail. */
  readonly reload: () => Promise<void>;
}

interface QueryOptions<T> extends AnswerOptions<T> {
  /** The channel of which any news may change this answer: it is asked for again. */
  readonly outdatedBy?: Channel;
  /** What is known will do: the page doesn't tell when nothing newer comes. */
  readonly isQuiet?: boolean;
  /** False while the question still waits for another answer. */
  readonly isReady?: boolean;
  /** Coming back to the page doesn't ask again, since a new answer would set something off once more. */
  readonly isAskedOnce?: boolean;
}

/**
 * The answer to one question, for a page that shows one thing. `QueryView` draws it, with its
 * placeholder while it loads and a way to try again:
 *
 *     const order = useQuery(fetchOrder, orderId);
 *     return <QueryView query={order}>{(found) => <OrderCard order={found} />}</QueryView>;
 */
export function useQuery<I, R, T>(
  question: Question<I, R, T>,
  input: NoInfer<I>,
  options: QueryOptions<NoInfer<T>> = {},
): Query<T> {
  const { isReady = true, isQuiet = false, isAskedOnce = false } = options;
  const lastFetch: LastFetch = useLastFetch(() => isReady && !isAskedOnce && bloc.refetch());
  const bloc = useOwnedBloc(
    () => new AnswerBloc<T, I>((each) => lastFetch.note(ask(question, each)), options),
  );
  const given = useEqual(input);
  useEffect(() => {
    if (isReady) void bloc.open(given, { isQuiet });
  }, [bloc, given, isReady, isQuiet]);
  useFollow(options.follows, bloc.follower);
  const askAgain = () => bloc.follower.reload();
  useFollow(options.outdatedBy, { change: askAgain, remove: askAgain, reload: askAgain });
  const { value, isLoading, loadFailure } = useBloc(bloc, (state) => state);
  return { value: value as T | undefined, isLoading, loadFailure, reload: bloc.reload };
}
