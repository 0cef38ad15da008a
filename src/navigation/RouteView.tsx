import { type ComponentType, Suspense, use } from 'react';
import type { AppRouteInfo } from '#/models/navigation';
import { PageTableContext } from './pageTable';

/**
 * What stands behind a route. Inside a page or a sheet it shows the view of another feature, which
 * is asked for by value as pages are.
 */
export function RouteView({ route }: { readonly route: AppRouteInfo }) {
  const entry = use(PageTableContext)?.[route.variant];
  if (!entry) return null;
  const View = entry.Page as ComponentType<AppRouteInfo>;
  return (
    <Suspense fallback={null}>
      <View {...route} />
    </Suspense>
  );
}
