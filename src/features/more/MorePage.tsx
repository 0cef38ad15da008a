import { IonTitle, IonToolbar } from '@ionic/react';
import { useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { FirstPageError } from '#/views/list/states';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { BenefitsSection } from './BenefitsSection';
import { FirstQuickLinks } from './FirstQuickLinks';
import styles from './MorePage.module.css';
import { MoreBloc, SeeAllQuickLinkListInitiated } from './moreBloc';

/** The tab for what has none of its own: the company's quick links and its benefits. */
export function MorePage() {
  const bloc = useOwnedBloc(() => new MoreBloc());
  useEffect(() => void bloc.add(new SeeAllQuickLinkListInitiated()), [bloc]);
  return (
    <AppScaffold
      topBar={
        <IonToolbar>
          <IonTitle>{text('more')}</IonTitle>
        </IonToolbar>
      }
    >
      <Content bloc={bloc} />
    </AppScaffold>
  );
}

function Content({ bloc }: { readonly bloc: MoreBloc }) {
  const { items, status } = useObservable(bloc.quickLinks.list, (list) => list);
  if (status === 'loadingFirstPage') {
    return <LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />;
  }
  if (status === 'firstPageError')
    return <FirstPageError onRetry={() => bloc.quickLinks.retry()} />;
  if (status === 'noItemsFound') {
    return <EmptyState picture={<Signpost />} message={text('no_quick_links_found')} />;
  }
  return (
    <div className={styles.content}>
      <FirstQuickLinks links={items} />
      <BenefitsSection />
    </div>
  );
}
