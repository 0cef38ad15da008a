/*
 * Lays out a paged list of groups as a grid of cards, with its own views for loading and for an
 * empty list. The caller decides what choosing a group does.
 */
import type { GroupListEntity } from '#/models/groups/records';
import { AppPagedGridView } from '#/views/list/AppPagedGridView';
import { GroupCard } from './GroupCard';
import styles from './GroupGrid.module.css';
import { LoadingGroups } from './LoadingGroups';
import { NoGroups } from './NoGroups';
import type { GroupFilter, Groups } from './useGroups';

interface GroupGridProps {
  readonly groups: Groups;
  readonly filter: GroupFilter;
  readonly onChosen: (group: GroupListEntity) => void;
}

export function GroupGrid({ groups, filter, onChosen }: GroupGridProps) {
  // The count is cleared in the loaded list itself, so the badge disappears without another
  // request. The callback still receives the group as it was before, with its old count.
  const selectGroup = (selectedGroup: GroupListEntity) => {
    // Opening the group marks its new posts as read.
    groups.change(selectedGroup.groupId, (group) => group.copyWith({ newcount: 0 }));
    onChosen(selectedGroup);
  };
  return (
    <div className={styles.grid}>
      <AppPagedGridView
        pagination={groups}
        cardWidth={8.5}
        loading={<LoadingGroups />}
        empty={<NoGroups {...filter} />}
      >
        {(group) => <GroupCard group={group} onPress={() => selectGroup(group)} />}
      </AppPagedGridView>
    </div>
  );
}
