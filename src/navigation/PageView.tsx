import { PageFrame } from './PageFrame';
import type { OpenPage } from './pageStack';
import { RouteView } from './RouteView';

/** The page of a route, in the frame that every page has. */
export function PageView({ page }: { readonly page: OpenPage }) {
  return (
    <PageFrame>
      <RouteView route={page.route} />
    </PageFrame>
  );
}
