import { useTimeout } from '#/core/state/useTimeout';
import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { appNavigator } from '#/navigation/appNavigator';
import { WaitForPermissions } from '#/navigation/pages/AccessGate';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { StoreLauncher } from './StoreLauncher';

/** Opens the rewards store in a new browser tab, and closes when that is open. */
export function BenefitsPage({ isCouponsAndDeals, close }: PageProps<'benefitsPage'>) {
  const hasAccess = useHasPermission('perks');
  return (
    <AppScaffold title={text('benefits')}>
      {hasAccess ? (
        <StoreLauncher isCouponsAndDeals={isCouponsAndDeals} close={close} />
      ) : (
        <WaitForPermissions>
          <StoreUnavailable close={close} />
        </WaitForPermissions>
      )}
    </AppScaffold>
  );
}

function StoreUnavailable({ close }: Pick<PageProps<'benefitsPage'>, 'close'>) {
  useTimeout(() => {
    appNavigator().showErrorSnackBar(text('no_page_access'));
    close();
  }, 0);
  return null;
}
