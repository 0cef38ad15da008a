import { createContext, use, useState } from 'react';
import type { BaseFeatureBloc } from './baseFeatureBloc';
import type { CommonBloc } from './commonBloc';
import { useUnmount } from './useUnmount';

/** The current page, which shows the errors and loading indicators of its blocs. */
export const CommonBlocContext = createContext<CommonBloc | undefined>(undefined);

/**
 * Creates a bloc when the component mounts, and closes it on unmount. Child components receive it
 * as a prop.
 *
 *     const bloc = useOwnedBloc(() => new ChangeGroupBloc());
 */
export function useOwnedBloc<B extends Pick<BaseFeatureBloc<object>, 'commonBloc' | 'close'>>(
  create: () => B,
): B {
  const commonBloc = use(CommonBlocContext);
  const [bloc] = useState(() => {
    const newBloc = create();
    newBloc.commonBloc ??= commonBloc;
    return newBloc;
  });

  useUnmount(() => bloc.close());
  return bloc;
}
