/*
 * Shows the user's own groups and the other groups on two tabs that share one search field. The
 * search term and the tab form the filter, and the selected tab decides which of the two lists is
 * shown, refreshed and loaded. Choosing a group, or creating one, leads to its feed.
 */
import { IonFabButton } from '@ionic/react';
import { add } from 'ionicons/icons';
import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { fetchCreateGroupAccess } from '#/models/groups/operations';
import type { GroupListEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { SearchAppBar } from '#/views/frame/SearchAppBar';
import { GroupGrid } from './GroupGrid';
import { useGroups } from './useGroups';

export function GroupsPage() {
  const search = useSearchText(2);
  const [tab, setTab] = useState<'mine' | 'others'>('mine');
  const isMine = tab === 'mine';
  const filter = { joined: isMine, searchTerm: search.term };
  // Each tab has its own list, so that users can switch back to it when offline.
  const ownGroups = useGroups({ ...filter, joined: true }, isMine);
  // Both hooks are called on every render, as React requires, but only the list of the selected
  // tab is marked as ready. The other one also ignores updates of single groups until its tab is
  // shown.
  const otherGroups = useGroups({ ...filter, joined: false }, !isMine);
  const groups = isMine ? ownGroups : otherGroups;
  // Undefined until the access has loaded, which keeps the create button hidden.
  const mayCreate = useQuery(fetchCreateGroupAccess, undefined).value?.createGroupAccess;
  // Clears the search text too, so that a term typed for one tab doesn't narrow the other.
  const showTab = (newTab: typeof tab) => {
    setTab(newTab);
    search.setInputText('');
  };
  return (
    <AppScaffold
      background="canvas"
      topBar={<SearchAppBar title={text('groups')} hint={text('search_group')} search={search} />}
      tabs={{
        labels: { mine: text('my_group'), others: text('other_group') },
        selected: tab,
        onSelect: showTab,
      }}
      onRefresh={() => groups.refetch()}
      floatingButton={mayCreate && <CreateButton />}
    >
      <GroupGrid
        key={tab}
        groups={groups}
        filter={filter}
        onChosen={(listedGroup) => openFeed(listedGroup.groupId, listedGroup)}
      />
    </AppScaffold>
  );
}

function CreateButton() {
  const createGroup = async () => {
    const groupId = await appNavigator().push(AppRouteInfo.createGroupScreen());
    // The page gives no id if the user leaves it without creating a group, and then no feed opens.
    // A new group isn't in the list yet, so only its id is passed on.
    if (groupId) openFeed(groupId);
  };
  return (
    <IonFabButton aria-label={text('create_group')} onClick={createGroup}>
      <Icon icon={add} />
    </IonFabButton>
  );
}

const openFeed = (groupId: string, listedGroup?: GroupListEntity) =>
  void appNavigator().push(AppRouteInfo.groupFeedScreen({ groupId, listed: listedGroup }));
