/*
 * Tells the user how open a group is, with an icon, a label and a note chosen by the group's type.
 * For admins the row also opens the editor of the group; for others it has no press handler.
 */
import { businessOutline, earthOutline, lockClosedOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { InfoRow } from '#/views/small/InfoRow';
import card from '#/views/theme/card.module.css';

export function PrivacyCard({ group }: { readonly group: GroupInfoDetailsEntity }) {
  const { groupId, groupType } = group;
  const type = privacyText(groupType);
  // A type without a text hides the whole card, so a new type stays invisible here until
  // privacyText has a case for it.
  if (!type) return null;
  const openEditor = () => void appNavigator().push(AppRouteInfo.editGroupPage({ groupId }));
  return (
    <section className={card.rows}>
      <InfoRow {...type} onPress={isGroupAdmin(group) ? openEditor : undefined} />
    </section>
  );
}

function privacyText(groupType: string) {
  switch (groupType) {
    case 'open':
      return {
        icon: earthOutline,
        label: text('open_group'),
        note: text('open_group_description'),
      };
    case 'closed':
      return {
        icon: lockClosedOutline,
        label: text('closed_group'),
        note: text('closed_group_description'),
      };
    case 'default':
      return {
        icon: businessOutline,
        label: 'Default Group',
        note: "This is company's default group. Every employee is a member of this group",
      };
    // Undefined is the signal for the card to render nothing.
    default:
      return undefined;
  }
}
