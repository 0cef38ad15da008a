import { type ReactNode, use, useState } from 'react';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { useAccessRights } from '#/models/access/accessRights';
import { type Permission, useHasPermission } from '#/models/access/permissions';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { PageContext } from '#/views/frame/PageContext';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { appNavigator } from '../appNavigator';

interface AccessGateProps {
  readonly needs: Permission;
  readonly title?: MessageKey;
  readonly children: ReactNode;
}

/** Renders a page only if the user has the permission for it. */
export function AccessGate({ needs, title, children }: AccessGateProps) {
  const { isSheet } = use(PageContext);
  const isPermitted = useHasPermission(needs);
  const [wasOpen, setOpen] = useState(isPermitted);
  // Users who lose the permission can still read and copy their unsaved text.
  const isOpen = isPermitted || (wasOpen && appNavigator().hasLeaveGuard);
  if (isOpen !== wasOpen) setOpen(isOpen);
  if (isOpen) return children;
  if (isSheet) return <NoAccessPage />;
  return (
    <AppScaffold title={title ? text(title) : ''}>
      <NoAccessPage />
    </AppScaffold>
  );
}

const NoAccessPage = () => (
  <WaitForPermissions>
    <NoPageAccessView />
  </WaitForPermissions>
);

/** Waits for the permissions, which may not be loaded yet after opening a link. */
export const WaitForPermissions = ({ children }: { readonly children: ReactNode }) => (
  <QueryView query={useAccessRights()}>{() => children}</QueryView>
);
