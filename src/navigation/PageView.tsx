import { type ComponentType, Suspense, useContext } from 'react';
import type { AppRouteInfo } from '#/models/navigation';
import { PageFrame } from './PageFrame';
import type { OpenPage } from './pageStack';
import { PageTableContext } from './pageTable';

/** The page of a route, in the frame that every page has. */
export function PageView({ page }: { readonly page: OpenPage }) {
  const table = useContext(PageTableContext);
  const entry = table?.[page.route.variant];
  if (!entry) return null;
  const Page = entry.Page as ComponentType<AppRouteInfo>;
  return (
    <PageFrame>
      <Suspense fallback={null}>
        <Page {...page.route} />
      </Suspense>
    </PageFrame>
  );
}
