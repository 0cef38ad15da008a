import type { GroupListEntity } from '#/models/groups/records';
import { AppPagedGridView } from '#/views/list/AppPagedGridView';
import { GroupCard } from './GroupCard';
import styles from './GroupGrid.module.css';
import { LoadingGroups } from './LoadingGroups';
import { NoGroups } from './NoGroups';
import type { Groups, Wanted } from './useGroups';

interface GroupGridProps {
  readonly groups: Groups;
  /** What they were searched for. */
  readonly wanted: Wanted;
  readonly onChosen: (group: GroupListEntity) => void;
}

export function GroupGrid({ groups, wanted, onChosen }: GroupGridProps) {
  const choose = (chosen: GroupListEntity) => {
    // Opening the group reads its new posts.
    groups.change(chosen.groupId, (group) => group.copyWith({ newcount: 0 }));
    onChosen(chosen);
  };
  return (
    <div className={styles.grid}>
      <AppPagedGridView
        pagination={groups}
        cardWidth={8.5}
        loading={<LoadingGroups />}
        empty={<NoGroups {...wanted} />}
      >
        {(group) => <GroupCard group={group} onPress={() => choose(group)} />}
      </AppPagedGridView>
    </div>
  );
}
