import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { fetchQuickLinkList } from '#/models/home/operations';
import type { QuicklinkData } from '#/models/home/records';
import { Magnifier } from '#/views/art/Magnifier';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { SearchField } from '#/views/input/SearchField';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QuickLinkRow } from './QuickLinkRow';
import styles from './SeeAllQuickLinksPage.module.css';

/** Lists all quick links. The search matches names and URLs. */
export function SeeAllQuickLinksPage() {
  const search = useSearchText();
  // Some links have no id.
  const idOf = ({ id, linkUrl }: QuicklinkData) => id || linkUrl;
  const links = usePagedQuery(fetchQuickLinkList, search.term, { idOf });
  return (
    <AppScaffold title={text('quick_links')}>
      <div className={styles.search}>
        <SearchField search={search} hint={text('search_quick_links_hint')} />
      </div>
      <AppPagedListView
        pagination={links}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />}
        empty={<NoLinksFound />}
      >
        {(link) => (
          <div className={styles.link}>
            <QuickLinkRow link={link} />
          </div>
        )}
      </AppPagedListView>
    </AppScaffold>
  );
}

const NoLinksFound = () => (
  <EmptyState
    picture={<Magnifier />}
    title={text('no_matching_links_found')}
    message={text('no_matching_links_found_subtitle')}
  />
);
