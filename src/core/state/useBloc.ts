import type { BaseFeatureBloc } from './baseFeatureBloc';
import { useObservable } from './useObservable';

/**
 * What a view shows of its holder's state. It renders again only when the selected part changes:
 *
 *     const { posts, isLoading } = useBloc(bloc, ({ posts, isLoading }) => ({ posts, isLoading }));
 */
export function useBloc<S extends object, Selected>(
  bloc: BaseFeatureBloc<S>,
  select: (state: S) => Selected,
): Selected {
  return useObservable(bloc.states, select);
}
