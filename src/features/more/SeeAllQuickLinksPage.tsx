import { closeCircle, search } from 'ionicons/icons';
import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { Magnifier } from '#/views/art/Magnifier';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { MoreBloc, SeeAllQuickLinkListInitiated } from './moreBloc';
import { QuickLinkRow } from './QuickLinkRow';
import styles from './SeeAllQuickLinksPage.module.css';

/** All quick links of the company, with a search by name and address. */
export function SeeAllQuickLinksPage() {
  const bloc = useOwnedBloc(() => new MoreBloc());
  const searchText = useBloc(bloc, (state) => state.searchText);
  const find = (words: string) =>
    void bloc.add(new SeeAllQuickLinkListInitiated({ searchText: words }));
  useEffect(() => void bloc.add(new SeeAllQuickLinkListInitiated()), [bloc]);

  return (
    <AppScaffold
      topBar={<CommonAppBar title={text('quick_links')} onBack={() => appNavigator().pop()} />}
    >
      <div className={styles.content}>
        <div className={styles.search}>
          <LabeledTextField
            value={searchText}
            onChange={find}
            hint={text('search_quick_links_hint')}
            suffix={
              searchText ? (
                <button
                  type="button"
                  className={styles.clear}
                  aria-label={text('clear')}
                  onClick={() => find('')}
                >
                  <Icon icon={closeCircle} />
                </button>
              ) : (
                <Icon className={styles.icon} icon={search} />
              )
            }
          />
        </div>
        <AppPagedListView
          pagination={bloc.quickLinks}
          keyOf={({ id, linkUrl }) => id || linkUrl}
          loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />}
          empty={<NothingFound />}
        >
          {(link) => <QuickLinkRow link={link} />}
        </AppPagedListView>
      </div>
    </AppScaffold>
  );
}

const NothingFound = () => (
  <EmptyState
    picture={<Magnifier />}
    title={text('no_matching_links_found')}
    message={text('no_matching_links_found_subtitle')}
  />
);
