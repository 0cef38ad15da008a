/*
 * Loads one group by its id and shows it as a column of cards, under a title that falls back to a
 * general text while there is no group name. The cards receive the loaded group, and only the
 * membership card also gets the close function, because joining, leaving or archiving ends the
 * page. Pulling to refresh reloads the same query that fills the cards.
 */
import { IonFabButton } from '@ionic/react';
import { personAdd } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup } from '#/models/groups/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { AboutCard } from './AboutCard';
import styles from './GroupInformationPage.module.css';
import { MembershipCard } from './MembershipCard';
import { PeopleCard } from './PeopleCard';
import { PrivacyCard } from './PrivacyCard';

export function GroupInformationPage({ groupId, close }: PageProps<'groupInformationScreen'>) {
  const group = useQuery(fetchGroup, groupId, { updatedBy: groupUpdates });
  const { value } = group;
  // Falsy until the group has loaded, so the invite button can't appear before the user's role is
  // known. Admins of a default group don't get it either.
  const mayInvite = value && isGroupAdmin(value) && value.groupType !== 'default';
  return (
    <AppScaffold
      background="canvas"
      title={value?.groupName ?? text('group_info')}
      floatingButton={mayInvite && <InviteButton groupId={groupId} />}
      onRefresh={group.reload}
    >
      <QueryView query={group} loading={<LoadingPlaceholderList tile="block" count={5} />}>
        {(group) => (
          <div className={styles.cards}>
            <AboutCard group={group} />
            <PrivacyCard group={group} />
            <PeopleCard group={group} />
            <MembershipCard group={group} close={close} />
          </div>
        )}
      </QueryView>
    </AppScaffold>
  );
}

function InviteButton({ groupId }: { readonly groupId: string }) {
  // The sheet loads nothing from this page: it receives just the group id.
  const invite = () => appNavigator().push(AppRouteInfo.inviteMembersSheet({ groupId }));
  return (
    <IonFabButton aria-label={text('invite_members')} onClick={invite}>
      <Icon icon={personAdd} />
    </IonFabButton>
  );
}
