import { useEffect, useLayoutEffect } from 'react';
import type { AppException } from '#/core/failures/appException';
import { type QuerySource, runQuery } from '#/core/operations/runQuery';
import type { Channel } from '#/core/updates/updateChannel';
import { AnswerBloc, type AnswerOptions } from './answerBloc';
import type { LastFetch } from './lastFetch';
import { useBloc } from './useBloc';
import { useOwnedBloc } from './useOwnedBloc';
import { useLastFetch } from './useRefetch';
import { useStableValue } from './useStableValue';
import { useSubscription } from './useSubscription';

export interface Query<T> {
  /** The loaded value, or `undefined` before the first response. */
  readonly value: T | undefined;
  readonly isLoading: boolean;
  readonly loadFailure: AppException | undefined;
  /** Fetches the value again. If that fails, the page shows an error. */
  readonly reload: () => Promise<void>;
}

interface QueryOptions<T> extends AnswerOptions<T> {
  /** The channel whose updates make the value stale, so that it is refetched. */
  readonly invalidatedBy?: Channel;
  /** Whether errors aren't shown, for pages that can use the initial or cached value. */
  readonly hidesErrors?: boolean;
  /** `false` while the input isn't known yet. */
  readonly isReady?: boolean;
  /** Whether the value isn't refetched when the page is shown again. */
  readonly isFetchedOnce?: boolean;
}

/**
 * Fetches a value for a page. `QueryView` renders it, with a placeholder while it is loading, and a
 * retry button after an error:
 *
 *     const order = useQuery(fetchOrder, orderId);
 *     return <QueryView query={order}>{(found) => <OrderCard order={found} />}</QueryView>;
 */
export function useQuery<I, R, T>(
  source: QuerySource<I, R, T>,
  input: NoInfer<I>,
  options: QueryOptions<NoInfer<T>> = {},
): Query<T> {
  const { isReady = true, hidesErrors = false, isFetchedOnce = false } = options;
  const lastFetch: LastFetch = useLastFetch(() => isReady && !isFetchedOnce && bloc.refetch());
  const fetchValue = (queryInput: I) => lastFetch.track(runQuery(source, queryInput));
  const bloc = useOwnedBloc(() => new AnswerBloc<T, I>(fetchValue, options));
  // Replace the function in an effect, since React may discard a render.
  useLayoutEffect(() => bloc.setSource(fetchValue, options.updatedBy));
  const stableInput = useStableValue(input);
  useEffect(() => {
    if (isReady) void bloc.open(stableInput, { hidesErrors });
  }, [bloc, stableInput, isReady, hidesErrors]);
  useSubscription(options.updatedBy, bloc.subscriber);
  const refetch = () => bloc.subscriber.reload();
  useSubscription(options.invalidatedBy, { change: refetch, remove: refetch, reload: refetch });
  const { value, isLoading, loadFailure } = useBloc(bloc, (state) => state);
  return { value: value as T | undefined, isLoading, loadFailure, reload: bloc.reload };
}
