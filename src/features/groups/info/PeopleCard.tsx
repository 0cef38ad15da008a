/*
 * Shows two rows that lead to the members of a group and to its content restrictions. Both rows
 * are there for every user, while the badge with the number of requests is kept for admins.
 */
import { chatbubblesOutline, peopleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { InfoRow } from '#/views/small/InfoRow';
import card from '#/views/theme/card.module.css';
import styles from './PeopleCard.module.css';

export function PeopleCard({ group }: { readonly group: GroupInfoDetailsEntity }) {
  const { groupId, memberCount, requestCount } = group;
  // With 3 requests an admin sees a badge of 3. With 0 requests, or for other members, this is
  // false and React renders no badge.
  const hasRequests = isGroupAdmin(group) && requestCount > 0;
  const openPage = (page: AppRouteInfo) => void appNavigator().push(page);
  return (
    <section className={card.rows}>
      <InfoRow
        icon={peopleOutline}
        label={`${text('members')} (${memberCount})`}
        badge={hasRequests && <span className={styles.requests}>{requestCount}</span>}
        onPress={() => openPage(AppRouteInfo.groupMembersScreen({ groupId }))}
      />
      <InfoRow
        icon={chatbubblesOutline}
        label={text('content_restriction')}
        onPress={() => openPage(AppRouteInfo.groupRestrictionScreen({ groupId }))}
      />
    </section>
  );
}
