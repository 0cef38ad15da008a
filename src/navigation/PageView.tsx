import { PageFrame } from './PageFrame';
import type { OpenPage } from './pageStack';
import { RouteView } from './RouteView';
import { OpenPageContext } from './useAnswer';

/** The page of a route, in the frame that every page has. */
export function PageView({ page }: { readonly page: OpenPage }) {
  return (
    <OpenPageContext value={page}>
      <PageFrame>
        <RouteView route={page.route} />
      </PageFrame>
    </OpenPageContext>
  );
}
