import { use } from 'react';
import type { AppException } from '#/core/failures/appException';
import { connectivityChecker } from '#/core/network/connectivityChecker';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { PageContext } from '#/views/frame/PageContext';
import { FirstPageError } from '#/views/list/states';

/** Stands where a page could not be fetched or drawn. */
export function PageFailed({ failure }: { readonly failure?: AppException | undefined }) {
  const { isSheet } = use(PageContext);
  const offer = <FirstPageError failure={failure} onRetry={startAnew} />;
  if (isSheet) return offer;
  return (
    <AppScaffold topBar={appNavigator().depth > 0 && <CommonAppBar title="" />}>
      {offer}
    </AppScaffold>
  );
}

/** A browser doesn't ask again for a file that it could not fetch, until the app starts anew. */
async function startAnew(): Promise<void> {
  if (await connectivityChecker().isConnected()) location.reload();
  else appNavigator().showErrorSnackBar(text('no_internet_message'));
}
