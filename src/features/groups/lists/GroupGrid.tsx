import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { searchGroups } from '#/models/groups/operations';
import { Teammates } from '#/views/art/Teammates';
import { AppPagedGridView } from '#/views/list/AppPagedGridView';
import { NoItemsFound } from '#/views/list/states';
import { EmptyState } from '#/views/loading/EmptyState';
import { GroupCard } from './GroupCard';
import styles from './GroupGrid.module.css';
import { LoadingGroups } from './LoadingGroups';

interface GroupGridProps {
  /** The groups that the user belongs to, instead of those that they can join. */
  readonly isMine: boolean;
  readonly searchTerm: string;
  readonly onChosen: (groupId: string) => void;
}

export function GroupGrid({ isMine, searchTerm, onChosen }: GroupGridProps) {
  const wanted = { joined: isMine, searchTerm };
  const groups = usePagedQuery(searchGroups, wanted, { follows: groupUpdates });
  return (
    <div className={styles.grid}>
      <AppPagedGridView
        pagination={groups}
        keyOf={({ groupId }) => groupId}
        loading={<LoadingGroups />}
        empty={<NoGroups {...wanted} />}
      >
        {(group) => <GroupCard group={group} onPress={() => onChosen(group.groupId)} />}
      </AppPagedGridView>
    </div>
  );
}

function NoGroups({
  joined,
  searchTerm,
}: {
  readonly joined: boolean;
  readonly searchTerm: string;
}) {
  if (!joined && !searchTerm) return <NoItemsFound />;
  const message = searchTerm
    ? text('no_result_group_text', searchTerm)
    : text('not_involve_in_group');
  return <EmptyState picture={<Teammates />} title={text('no_result')} message={message} />;
}
