import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { Wallet } from '#/views/art/Wallet';
import { FirstPageError } from '#/views/list/states';
import { EmptyState } from '#/views/loading/EmptyState';
import { BenefitsBloc, OnBenefitsInitEvent } from './benefitsBloc';
import { useStoreTab } from './useStoreTab';

export function StoreEntrance({ isCouponsAndDeals }: { readonly isCouponsAndDeals: boolean }) {
  const bloc = useOwnedBloc(() => new BenefitsBloc());
  const { isLoading, landingPage } = useBloc(bloc, (state) => state);
  const { isHeldBack, open } = useStoreTab(landingPage);
  useEffect(
    () => void bloc.add(new OnBenefitsInitEvent({ isCouponsAndDeals })),
    [bloc, isCouponsAndDeals],
  );

  if (isHeldBack) {
    return (
      <EmptyState
        picture={<Wallet />}
        message={text('super_saver_store')}
        action={<IonButton onClick={open}>{text('visit_store')}</IonButton>}
      />
    );
  }
  if (isLoading || landingPage) return null;
  return (
    <FirstPageError onRetry={() => bloc.add(new OnBenefitsInitEvent({ isCouponsAndDeals }))} />
  );
}
