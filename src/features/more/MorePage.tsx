import { IonTitle, IonToolbar } from '@ionic/react';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useObservable } from '#/core/state/useObservable';
import { text } from '#/messages/text';
import { fetchQuickLinkList } from '#/models/home/operations';
import type { QuicklinkData } from '#/models/home/records';
import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { usePageTitle } from '#/views/frame/PageContext';
import { FirstPageError } from '#/views/list/states';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { BenefitsSection } from './BenefitsSection';
import { FirstQuickLinks } from './FirstQuickLinks';
import { linkIdOf } from './linkIdOf';
import styles from './MorePage.module.css';

/** The tab for what has none of its own: the company's quick links and its benefits. */
export function MorePage() {
  usePageTitle(text('more'));
  const links = usePagedQuery(fetchQuickLinkList, '', { idOf: linkIdOf });
  return (
    <AppScaffold
      topBar={
        <IonToolbar>
          <IonTitle>
            <h1>{text('more')}</h1>
          </IonTitle>
        </IonToolbar>
      }
    >
      <Content links={links} />
    </AppScaffold>
  );
}

function Content({ links }: { readonly links: PaginationHelper<QuicklinkData, string> }) {
  const { items, status, failure } = useObservable(links.list, (list) => list);
  if (status === 'loadingFirstPage') {
    return <LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />;
  }
  if (status === 'firstPageError') {
    return <FirstPageError failure={failure} onRetry={() => links.retry()} />;
  }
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
