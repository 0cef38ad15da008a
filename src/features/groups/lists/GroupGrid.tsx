import { AppPagedGridView } from '#/views/list/AppPagedGridView';
import { GroupCard } from './GroupCard';
import styles from './GroupGrid.module.css';
import { LoadingGroups } from './LoadingGroups';
import { NoGroups } from './NoGroups';
import { useGroups } from './useGroups';

interface GroupGridProps {
  /** The groups that the user belongs to, instead of those that they can join. */
  readonly isMine: boolean;
  readonly searchTerm: string;
  readonly onChosen: (groupId: string) => void;
}

export function GroupGrid({ isMine, searchTerm, onChosen }: GroupGridProps) {
  const wanted = { joined: isMine, searchTerm };
  const groups = useGroups(wanted);
  const choose = (groupId: string) => {
    // Whoever opens it reads what was new.
    groups.change(groupId, (group) => group.copyWith({ newcount: 0 }));
    onChosen(groupId);
  };
  return (
    <div className={styles.grid}>
      <AppPagedGridView
        pagination={groups}
        cardWidth={8.5}
        keyOf={({ groupId }) => groupId}
        loading={<LoadingGroups />}
        empty={<NoGroups {...wanted} />}
      >
        {(group) => <GroupCard group={group} onPress={() => choose(group.groupId)} />}
      </AppPagedGridView>
    </div>
  );
}
