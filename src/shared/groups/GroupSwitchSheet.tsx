/*
 * Lists the home entry, the user's groups and other groups in a sheet, with an entry for creating
 * a group if the user has access. An owned bloc loads the lists, and placeholders stand in until
 * it has finished. Pressing a group or the home entry closes the sheet with a result. The other
 * actions close it without one first and then report through `onSeeAll` or `onGroupSelected`.
 */
import { add, homeOutline } from 'ionicons/icons';
import { useEffect, useState } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { selectedHomeGroup } from '#/models/groups/selectedHomeGroup';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { GroupSection } from './GroupSection';
import styles from './GroupSwitchSheet.module.css';
import { GroupSelectionPageInitiated, GroupSwitchBloc } from './groupSwitchBloc';
import { PickerRow, RowIcon } from './PickerRow';

/** Lets the user select a group for the home tab. The result is its id, or an empty string for "Home". */
export function GroupSwitchSheet(props: PageProps<'groupSwitchSheet'>) {
  const { groupListEntity: selected, close } = props;
  const bloc = useOwnedBloc(() => new GroupSwitchBloc());
  // The bloc loads nothing until it gets this event. A different `selected` loads the lists again,
  // because its membership affects their order.
  useEffect(() => {
    void bloc.add(new GroupSelectionPageInitiated({ selectedGroupListEntity: selected }));
  }, [bloc, selected]);
  const state = useBloc(bloc, (current) => current);
  // Read the selected group only once. Otherwise, the check mark would move while the sheet closes.
  const [isHome] = useState(() => !selectedHomeGroup.value);
  // While home is shown, `selected` may still hold a group, which must not get the check mark.
  const selectedId = isHome ? undefined : selected.groupId;

  const seeAll = (isMyGroup: boolean) => {
    close();
    props.onSeeAll?.(isMyGroup);
  };
  // The sheet has already closed without a result when the next page returns, so a later change of
  // group has to go through `onGroupSelected`.
  const showInfo = async (groupId: string) => {
    close();
    const result = await appNavigator().push(AppRouteInfo.groupInformationScreen({ groupId }));
    // Deleting the group on display leads back to home, for which the empty string stands.
    // Deleting another group leaves the selection as it is.
    if (result === 'Delete' && groupId === selectedId) props.onGroupSelected?.('');
  };
  const createGroup = async () => {
    close();
    const groupId = await appNavigator().push(AppRouteInfo.createGroupScreen());
    // Without an id, as when the user leaves the page without creating a group, the selection
    // stays.
    if (groupId) props.onGroupSelected?.(groupId);
  };

  if (state.isShimmerLoading) {
    return (
      <div className={styles.groups}>
        <LoadingPlaceholderList tile="avatarAndLine" count={10} />
      </div>
    );
  }
  return (
    <div className={styles.groups}>
      <h2 className={styles.title}>{text('switch_groups')}</h2>
      <PickerRow
        picture={<RowIcon icon={homeOutline} />}
        name={text('home')}
        onPress={() => close('')}
      />
      <GroupSection
        title={text('my_group')}
        groups={state.myGroupList}
        selectedId={selectedId}
        onSeeAll={() => seeAll(true)}
        onShowInfo={showInfo}
        close={close}
      />
      <GroupSection
        title={text('other_group')}
        groups={state.otherGroupList}
        onSeeAll={() => seeAll(false)}
        onShowInfo={showInfo}
        close={close}
      />
      {state.isGroupCreateAccess && (
        <PickerRow
          picture={<RowIcon icon={add} />}
          name={text('create_group')}
          onPress={createGroup}
        />
      )}
    </div>
  );
}
