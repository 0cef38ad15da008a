import { useEffect } from 'react';
import type { AppException } from '#/core/failures/appException';
import type { Operation } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { AnswerBloc } from './answerBloc';
import type { Updates } from './updates';
import { useBloc } from './useBloc';
import { useEqual } from './useEqual';
import { useOwnedBloc } from './useOwnedBloc';

export interface Query<T> {
  /** The answer, from the moment it is there. */
  readonly value: T | undefined;
  readonly isLoading: boolean;
  readonly loadFailure: AppException | undefined;
  /** Asks again; the page tells should that fail. */
  readonly reload: () => Promise<void>;
}

interface QueryOptions<T> {
  readonly follows?: Updates<T>;
  readonly known?: T;
}

/**
 * The answer to one question, for a page that shows one thing. `QueryView` draws it, with its
 * placeholder while it loads and a way to try again:
 *
 *     const order = useQuery(fetchOrder, orderId);
 *     return <QueryView query={order}>{(found) => <OrderCard order={found} />}</QueryView>;
 */
export function useQuery<I, R, T>(
  operation: Operation<I, R, T>,
  input: NoInfer<I>,
  options?: QueryOptions<T>,
): Query<T> {
  const ask = run as (operation: Operation<I, R, T>, input: I) => Promise<T>;
  const bloc = useOwnedBloc(() => new AnswerBloc<T, I>((each) => ask(operation, each), options));
  const given = useEqual(input);
  useEffect(() => void bloc.open(given), [bloc, given]);
  const { value, isLoading, loadFailure } = useBloc(bloc, (state) => state);
  return { value: value as T | undefined, isLoading, loadFailure, reload: bloc.reload };
}
