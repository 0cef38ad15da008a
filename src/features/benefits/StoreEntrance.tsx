import { IonButton } from '@ionic/react';
import { useCallback, useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { Wallet } from '#/views/art/Wallet';
import { FirstPageError, PageLoadingIndicator } from '#/views/list/states';
import { EmptyState } from '#/views/loading/EmptyState';
import { BenefitsBloc, OnBenefitsInitEvent } from './benefitsBloc';
import { useStoreTab } from './useStoreTab';

interface StoreEntranceProps {
  readonly isCouponsAndDeals: boolean;
  readonly close: () => void;
}

/** The store's address, its tab, and what shows until the tab has opened. */
export function StoreEntrance({ isCouponsAndDeals, close }: StoreEntranceProps) {
  const bloc = useOwnedBloc(() => new BenefitsBloc());
  const { isLoading, landingPage, loadFailure } = useBloc(bloc, (state) => state);
  const { isHeldBack, open } = useStoreTab(landingPage, close);
  const enter = useCallback(
    () => void bloc.add(new OnBenefitsInitEvent({ isCouponsAndDeals })),
    [bloc, isCouponsAndDeals],
  );
  useEffect(enter, [enter]);

  if (!isLoading && !landingPage) return <FirstPageError failure={loadFailure} onRetry={enter} />;
  return (
    <EmptyState
      picture={<Wallet />}
      message={text(isCouponsAndDeals ? 'coupons_deals' : 'super_saver_store')}
      action={
        isHeldBack ? (
          <IonButton onClick={open}>{text('visit_store')}</IonButton>
        ) : (
          <PageLoadingIndicator />
        )
      }
    />
  );
}
