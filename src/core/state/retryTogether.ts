import { createContext, use, useEffect, useEffectEvent } from 'react';

/** The ways to try again that a page offers at this moment. */
export const RetriesContext = createContext(new Set<() => void>());

/** What failed together is tried again together: one press answers for all that the page lacks. */
export function useRetryTogether(retry: () => void): () => void {
  const retries = use(RetriesContext);
  const retryThis = useEffectEvent(retry);
  useEffect(() => {
    const offered = () => retryThis();
    retries.add(offered);
    return () => void retries.delete(offered);
  }, [retries]);
  return () => {
    for (const offered of [...retries]) offered();
  };
}
