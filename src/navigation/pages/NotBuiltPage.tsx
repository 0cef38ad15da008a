import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { EmptyState } from '#/views/loading/EmptyState';

/** Stands for a page that comes with a later version. */
export function NotBuiltPage() {
  return (
    <AppScaffold topBar={<CommonAppBar title="" />}>
      <EmptyState picture={<Signpost />} message="This page is not built yet." />
    </AppScaffold>
  );
}
