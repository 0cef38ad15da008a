import { use, useEffect, useEffectEvent } from 'react';
import { CommonBlocContext } from './useOwnedBloc';

/**
 * Registers a retry function for a part of the page. Returns a function that retries all failed
 * parts, since they mostly fail together. "Try Again" in an error message does the same.
 */
export function useSharedRetry(retry: () => void): () => void {
  const page = use(CommonBlocContext);
  const retryThis = useEffectEvent(retry);
  useEffect(() => page?.addRetry(() => retryThis()), [page]);
  return () => (page ? page.retryAll() : retry());
}
