import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useGuard } from '#/core/state/useGuard';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { type Hit, hitPages } from './findHits';
import { HitRow } from './HitRow';
import styles from './SearchResultPage.module.css';
import { useHitNews } from './useHitNews';

const idOf = ({ postId, commentId }: Hit) => `${postId} ${commentId}`;

/** Every hit of one kind. */
export function SearchResultPage({ kind, search }: PageProps<'searchResultScreen'>) {
  const hits = usePagedQuery(hitPages[kind], search, { idOf });
  const guard = useGuard();
  useHitNews({
    onGone(isGone) {
      for (const hit of hits.items.filter(isGone)) hits.remove(idOf(hit));
    },
    onRewritten: () => guard(() => hits.reload(), { showLoading: false }),
  });
  return (
    <AppScaffold background="canvas" topBar={<CommonAppBar title={text('search_result')} />}>
      <AppPagedListView
        pagination={hits}
        keyOf={idOf}
        separator={<div className={styles.gap} />}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" />}
      >
        {(hit) => <HitRow hit={hit} />}
      </AppPagedListView>
    </AppScaffold>
  );
}
