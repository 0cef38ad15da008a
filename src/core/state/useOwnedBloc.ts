import { createContext, use, useState } from 'react';
import type { BaseFeatureBloc } from './baseFeatureBloc';
import type { CommonBloc } from './commonBloc';
import { useUnmount } from './useUnmount';

/** The page around a view. Holders made inside show their loader and their failures there. */
export const CommonBlocContext = createContext<CommonBloc | undefined>(undefined);

/**
 * A holder of the view's own: made with it, closed with it. Views below get it as a property.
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
