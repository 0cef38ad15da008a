import { use } from 'react';
import { useIsMounted } from './useIsMounted';
import { CommonBlocContext } from './useOwnedBloc';

/** Returns a function that returns whether the page is still open. It closes before it unmounts. */
export function useIsOpen(): () => boolean {
  const isMounted = useIsMounted();
  const page = use(CommonBlocContext);
  return () => isMounted() && !page?.isClosed;
}
