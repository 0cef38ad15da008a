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

/** Stands before a page that the user's company may have switched off for them. */
export function AccessGate({ needs, title, children }: AccessGateProps) {
  const { isSheet } = use(PageContext);
  const mayEnter = useHasPermission(needs);
  const [wasOpen, setOpen] = useState(mayEnter);
  // What somebody is writing there when it closes can still be read and copied.
  const isOpen = mayEnter || (wasOpen && appNavigator().hasLeaveGuard);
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

/** After opening a link the user's rights may not be known yet. */
export const WaitForPermissions = ({ children }: { readonly children: ReactNode }) => (
  <QueryView query={useAccessRights()}>{() => children}</QueryView>
);
