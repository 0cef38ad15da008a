import { IonButton } from '@ionic/react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { Wallet } from '#/views/art/Wallet';
import { FirstPageError, PageLoadingIndicator } from '#/views/list/listStates';
import { EmptyState } from '#/views/loading/EmptyState';
import { fetchStoreUrl } from './fetchStoreUrl';
import { useStoreTab } from './useStoreTab';

interface StoreLauncherProps {
  readonly isCouponsAndDeals: boolean;
  readonly close: () => void;
}

export function StoreLauncher({ isCouponsAndDeals, close }: StoreLauncherProps) {
  const store = useQuery(fetchStoreUrl, isCouponsAndDeals, { isFetchedOnce: true });
  const { landingPage = '' } = store.value ?? {};
  const { isBlocked, open } = useStoreTab(landingPage, close);

  if (!store.isLoading && !landingPage) {
    return <FirstPageError failure={store.loadFailure} onRetry={() => void store.reload()} />;
  }
  return (
    <EmptyState
      picture={<Wallet />}
      message={text(isCouponsAndDeals ? 'coupons_deals' : 'super_saver_store')}
      action={
        isBlocked ? (
          <IonButton onClick={open}>{text('visit_store')}</IonButton>
        ) : (
          <PageLoadingIndicator />
        )
      }
    />
  );
}
