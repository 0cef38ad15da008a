import type { ReactNode } from 'react';
import { accessRights, useAccessRights } from '#/models/access/accessRights';
import { type Permission, useMay } from '#/models/access/may';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { FirstPageError, PageLoadingIndicator } from '#/views/list/states';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';

interface WithAccessProps {
  readonly to: Permission;
  /** What the page is called for those who may not see it. */
  readonly title: string;
  readonly children: ReactNode;
}

/**
 * A page for those whom the company lets see it. Whoever comes by a link may be there before it is
 * known what they may.
 */
export function WithAccess({ to, title, children }: WithAccessProps) {
  const isPermitted = useMay(to);
  const rights = useAccessRights();
  if (isPermitted) return children;
  return (
    <AppScaffold topBar={<CommonAppBar title={title} />}>
      {rights === 'known' && <NoPageAccessView />}
      {rights === 'loading' && <PageLoadingIndicator />}
      {rights === 'failed' && <FirstPageError onRetry={() => void accessRights().refresh()} />}
    </AppScaffold>
  );
}
