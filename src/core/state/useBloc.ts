import type { BaseFeatureBloc } from './baseFeatureBloc';
import { useObservable } from './useObservable';

/**
 * Returns a part of a bloc's state. The component re-renders only when this part changes:
 *
 *     const { posts, isLoading } = useBloc(bloc, ({ posts, isLoading }) => ({ posts, isLoading }));
 */
export function useBloc<S extends object, Selected>(
  bloc: BaseFeatureBloc<S>,
  select: (state: S) => Selected,
): Selected {
  return useObservable(bloc.states, select);
}
