/*
 * Stands where the posts of a group would be while there are none. The user's role and the group's
 * size decide what the card says and offers: guests are pointed to joining, admins of a nearly
 * empty group can invite, and those who may post get a button for it. Both buttons open other
 * pages through the navigator, and only the invitation reports back, into local state.
 */
import { IonButton } from '@ionic/react';
import { checkmarkCircle, personAdd } from 'ionicons/icons';
import { useState } from 'react';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { canPostIn } from '#/models/groups/groupMembership';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { Postcard } from '#/views/art/Postcard';
import { GroupPicture } from '#/views/media/GroupPicture';
import styles from './EmptyGroupCard.module.css';

export function EmptyGroupCard({ group }: { readonly group: GroupDetailsEntity }) {
  // A group type outside the table gives undefined, and the label is then left out.
  const type = groupTypeTexts[group.groupType];
  // Stays true until the card unmounts. It keeps the invite button on screen, though disabled,
  // even if memberCount goes from 1 to 3 and the first half of its condition no longer holds.
  const [hasInvited, setInvited] = useState(false);
  const invite = async () => {
    // Closing the sheet without a result changes nothing, so the admin can try again.
    if (await openInvitation(group)) setInvited(true);
  };
  return (
    <section className={styles.card}>
      <header className={styles.group}>
        <GroupPicture groupIcon={group.groupIcon} size={44} />
        <div>
          <h2 className={styles.name}>{group.groupName}</h2>
          {type && <p className={styles.type}>{text(type)}</p>}
        </div>
      </header>
      <Postcard />
      <p className={styles.message}>{text(emptyGroupMessage(group))}</p>
      {hasInvited && (
        <p className={styles.success} role="status">
          {text('members_added_successfully')}
        </p>
      )}
      {(group.memberCount < 2 || hasInvited) && group.isAdmin && (
        <IonButton expand="block" disabled={hasInvited} onClick={invite}>
          <Icon slot="start" icon={hasInvited ? checkmarkCircle : personAdd} />
          {text('invite_members')}
        </IonButton>
      )}
      {canPostIn(group) && (
        <IonButton expand="block" fill="outline" onClick={() => createPost(group)}>
          {text('create_post')}
        </IonButton>
      )}
    </section>
  );
}

/** The labels of the group types. The main group of the company has none, since everybody belongs to it. */
const groupTypeTexts: Readonly<Record<string, MessageKey>> = {
  open: 'open_group',
  closed: 'closed_group',
};

function emptyGroupMessage(group: GroupDetailsEntity): MessageKey {
  // Comes first, so that guests read about joining whatever canPostIn says of them.
  if (!group.isMember) return 'nothing_to_show_here_join_request';
  return canPostIn(group) ? 'nothing_to_show_here' : 'no_posts_found';
}

function openInvitation({ groupId }: GroupDetailsEntity): Promise<true | undefined> {
  return appNavigator().push(AppRouteInfo.inviteMembersSheet({ groupId }));
}

function createPost({ groupId, groupName }: GroupDetailsEntity): void {
  const page = AppRouteInfo.createPost({ groupId, groupName, fromScreen: 'from_feed' });
  void appNavigator().push(page);
}
