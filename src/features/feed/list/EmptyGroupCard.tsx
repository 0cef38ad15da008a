import { IonButton } from '@ionic/react';
import { checkmarkCircle, personAdd } from 'ionicons/icons';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { RouteView } from '#/navigation/RouteView';
import { Icon } from '#/views/art/Icon';
import { Postcard } from '#/views/art/Postcard';
import { GroupPicture } from '#/views/media/GroupPicture';
import type { FeedBloc } from '../feedBloc';
import { FeedPageRefresh, InvitedMembers } from '../feedEvents';
import styles from './EmptyGroupCard.module.css';

/** Stands where posts will be, and says how to get there. */
export function EmptyGroupCard({ bloc }: { readonly bloc: FeedBloc }) {
  const { groupDetails: group, memberInvited } = useBloc(bloc, (state) => state);
  return (
    <section className={styles.card}>
      <header className={styles.group}>
        <GroupPicture groupIcon={group.groupIcon} size={44} />
        <div>
          <h2 className={styles.name}>{group.groupName}</h2>
          <p className={styles.type}>{`${group.groupType} ${text('group')}`}</p>
        </div>
      </header>
      <Postcard />
      <p className={styles.message}>
        {text(group.isMember ? 'nothing_to_show_here' : 'nothing_to_show_here_join_request')}
      </p>
      {memberInvited && (
        <p className={styles.success} role="status">
          {text('members_added_successfully')}
        </p>
      )}
      {group.memberCount < 2 && group.isAdmin && (
        <IonButton expand="block" disabled={memberInvited} onClick={() => invite(bloc)}>
          <Icon slot="start" icon={memberInvited ? checkmarkCircle : personAdd} />
          {text('invite_members')}
        </IonButton>
      )}
      {group.isMember && (
        <IonButton expand="block" fill="outline" onClick={() => createPost(bloc)}>
          {text('create_post')}
        </IonButton>
      )}
    </section>
  );
}

async function invite(bloc: FeedBloc): Promise<void> {
  const { groupId } = bloc.state.groupDetails;
  const childWidget = <RouteView route={AppRouteInfo.inviteMembersSheet({ groupId })} />;
  const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
  const result = await appNavigator().showBottomSheet(sheet, { fullHeight: true });
  if (result) await bloc.add(new InvitedMembers());
}

async function createPost(bloc: FeedBloc): Promise<void> {
  const { groupId, groupName } = bloc.state.groupDetails;
  await appNavigator().push(
    AppRouteInfo.createPost({ groupId, groupName, fromScreen: 'from_feed' }),
  );
  await bloc.add(new FeedPageRefresh());
}
