import type { Query } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import type { ResultUserHierarchyEntity } from '#/models/people/records';
import { VirtualList } from '#/views/list/VirtualList';
import { QueryError } from '#/views/query/QueryError';
import { ColleagueRow } from '../ColleagueRow';
import styles from './headings.module.css';

export function MyTeam({ team }: { readonly team: Query<ResultUserHierarchyEntity> }) {
  if (!team.value) return <QueryError query={team} />;
  const { myTeam } = team.value;
  if (myTeam.length === 0) return null;
  return (
    <section>
      <h2 className={styles.section}>{text('my_team')}</h2>
      <VirtualList items={myTeam} getKey={({ userId }) => userId}>
        {({ userId, userDetail: { userName, designation, profilePic } }) => (
          <ColleagueRow
            userId={String(userId)}
            name={userName}
            picture={profilePic}
            designation={designation}
          />
        )}
      </VirtualList>
    </section>
  );
}
