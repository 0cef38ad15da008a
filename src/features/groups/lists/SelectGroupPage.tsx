/*
 * Lets the user pick one of their groups to post in, and closes with the id and name of the chosen
 * one. The search text goes into the filter of a paged query, whose groups are shown as short
 * rows. The same filter is handed to the empty state, so its message fits the search.
 */
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { canPostIn } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { searchGroups } from '#/models/groups/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { GroupRow } from '#/shared/groups/GroupRow';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { SearchField } from '#/views/input/SearchField';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoGroups } from './NoGroups';
import styles from './SelectGroupPage.module.css';

export function SelectGroupPage({ close }: PageProps<'selectGroupScreen'>) {
  const search = useSearchText();
  const filter = { joined: true, searchTerm: search.term };
  // The server is asked for joined groups, and canPostIn then drops those in which the user may
  // not post. A user can therefore see fewer groups here than they belong to, or none.
  const groups = usePagedQuery(searchGroups, filter, {
    updatedBy: groupUpdates,
    isIncluded: canPostIn,
  });
  return (
    <AppScaffold topBar={<CommonAppBar title={text('select_group').trim()} hasCloseIcon />}>
      <div className={styles.search}>
        <SearchField search={search} hint={text('search_for_groups_here')} />
      </div>
      <AppPagedListView
        pagination={groups}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={8} />}
        empty={<NoGroups {...filter} />}
      >
        {(group) => (
          <GroupRow
            group={group}
            isShort
            onPress={() => close({ groupId: group.groupId, groupName: group.groupName })}
          />
        )}
      </AppPagedListView>
    </AppScaffold>
  );
}
