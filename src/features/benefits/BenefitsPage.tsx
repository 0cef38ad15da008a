import { useDelayed } from '#/core/state/useDelayed';
import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { appNavigator } from '#/navigation/appNavigator';
import { OnceRightsAreKnown } from '#/navigation/pages/AccessGate';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { StoreEntrance } from './StoreEntrance';

/** Stands for a moment, until the rewards store has opened in a tab of the browser. */
export function BenefitsPage({ isCouponsAndDeals, close }: PageProps<'benefitsPage'>) {
  const hasAccess = useMay('perks');
  return (
    <AppScaffold title={text('benefits')}>
      {hasAccess ? (
        <StoreEntrance isCouponsAndDeals={isCouponsAndDeals} close={close} />
      ) : (
        <OnceRightsAreKnown>
          <NoEntrance close={close} />
        </OnceRightsAreKnown>
      )}
    </AppScaffold>
  );
}

function NoEntrance({ close }: Pick<PageProps<'benefitsPage'>, 'close'>) {
  useDelayed(() => {
    appNavigator().showErrorSnackBar(text('no_page_access'));
    close();
  }, 0);
  return null;
}
