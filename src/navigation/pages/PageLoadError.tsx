/*
 * Shows an error with a retry action in place of a page. `LazyView` renders it when the code of a
 * view fails to load, takes too long, or throws while rendering.
 */
import { use } from 'react';
import type { AppException } from '#/core/failures/appException';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { reloadIfOnline } from '#/navigation/reloadIfOnline';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { PageContext } from '#/views/frame/PageContext';
import { FirstPageError } from '#/views/list/listStates';

/** Replaces a page that could not be loaded or rendered. */
export function PageLoadError({ failure }: { readonly failure?: AppException | undefined }) {
  const { isSheet } = use(PageContext);
  const errorView = <FirstPageError failure={failure} onRetry={reload} />;
  if (isSheet) return errorView;
  return (
    <AppScaffold topBar={appNavigator().backCount > 0 && <CommonAppBar title="" />}>
      {errorView}
    </AppScaffold>
  );
}

async function reload(): Promise<void> {
  // Online, the reload replaces the whole app, so only the offline case needs a message.
  const isOnline = await reloadIfOnline();
  if (!isOnline) appNavigator().showErrorSnackBar(text('no_internet_message'));
}
