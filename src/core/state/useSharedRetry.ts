import { use, useEffect, useEffectEvent } from 'react';
import { CommonBlocContext } from './useOwnedBloc';

/**
 * Something on the page can be tried again. What failed together is tried again together: one press
 * answers for all that the page lacks, here or in the message that tells of a failure.
 */
export function useSharedRetry(retry: () => void): () => void {
  const page = use(CommonBlocContext);
  const retryThis = useEffectEvent(retry);
  useEffect(() => page?.offerRetry(() => retryThis()), [page]);
  return () => (page ? page.retryAll() : retry());
}
