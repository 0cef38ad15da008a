import { useEffect } from 'react';
import type { AppException } from '#/core/failures/appException';
import { type QuerySource, runQuery } from '#/core/operations/runQuery';
import type { Channel } from '../updates/updateChannel';
import { AnswerBloc, type AnswerOptions } from './answerBloc';
import type { LastFetch } from './lastFetch';
import { useBloc } from './useBloc';
import { useOwnedBloc } from './useOwnedBloc';
import { useLastFetch } from './useRefetch';
import { useStableValue } from './useStableValue';
import { useSubscription } from './useSubscription';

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
  readonly invalidatedBy?: Channel;
  /** What is known will do: the page doesn't tell when nothing newer comes. */
  readonly hidesErrors?: boolean;
  /** False while the question still waits for another answer. */
  readonly isReady?: boolean;
  /** Coming back to the page doesn't ask again, since a new answer would set something off once more. */
  readonly isFetchedOnce?: boolean;
}

/**
 * The answer to one question, for a page that shows one thing. `QueryView` draws it, with its
 * placeholder while it loads and a way to try again:
 *
 *     const order = useQuery(fetchOrder, orderId);
 *     return <QueryView query={order}>{(found) => <OrderCard order={found} />}</QueryView>;
 */
export function useQuery<I, R, T>(
  source: QuerySource<I, R, T>,
  input: NoInfer<I>,
  options: QueryOptions<NoInfer<T>> = {},
): Query<T> {
  const { isReady = true, hidesErrors: isQuiet = false, isFetchedOnce = false } = options;
  const lastFetch: LastFetch = useLastFetch(() => isReady && !isFetchedOnce && bloc.refetch());
  const bloc = useOwnedBloc(
    () =>
      new AnswerBloc<T, I>((queryInput) => lastFetch.track(runQuery(source, queryInput)), options),
  );
  const stableInput = useStableValue(input);
  useEffect(() => {
    if (isReady) void bloc.open(stableInput, { isQuiet });
  }, [bloc, stableInput, isReady, isQuiet]);
  useSubscription(options.updatedBy, bloc.subscriber);
  const refetch = () => bloc.subscriber.reload();
  useSubscription(options.invalidatedBy, { change: refetch, remove: refetch, reload: refetch });
  const { value, isLoading, loadFailure } = useBloc(bloc, (state) => state);
  return { value: value as T | undefined, isLoading, loadFailure, reload: bloc.reload };
}
