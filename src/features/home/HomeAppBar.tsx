/*
 * Draws the top bar of the home tab: the avatar leads to the side menu, the title to the group
 * switcher, and the buttons to the inbox and the search. The bar and its title both read the state
 * of the shared bloc, so they follow a change of group and new notification counts without props
 * for them.
 */
import { IonButton, IonButtons, IonTitle, IonToolbar } from '@ionic/react';
import { chevronDown, notificationsOutline, search } from 'ionicons/icons';
import { preferences } from '#/core/preferences/preferences';
import { usePreference } from '#/core/preferences/usePreference';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { useAccessRights } from '#/models/access/accessRights';
import { useHasPermission } from '#/models/access/permissions';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { usePageTitle } from '#/views/frame/PageContext';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { CountBadge } from './CountBadge';
import styles from './HomeAppBar.module.css';
import type { HomeBloc } from './homeBloc';
import { openGroupSwitcher } from './openGroupSwitcher';

export function HomeAppBar({ bloc }: { readonly bloc: HomeBloc }) {
  const picture = usePreference('user_profile_image');
  const { groupDetails, notificationCount } = useBloc(bloc, (state) => state);

  const openInbox = () => appNavigator().push(AppRouteInfo.allInboxPage({ isForWishes: false }));
  // The id is read on press, so the search gets the group that is current at that moment.
  const openSearch = () => {
    // Use the stored id while the group is loading.
    const groupId = groupDetails.groupId || preferences().get('groupID');
    return appNavigator().push(AppRouteInfo.searchScreen({ groupId }));
  };

  // The label of the bell includes the count. For 12 it ends in `, 12`, although the badge shows
  // `9+`. A count of 0 becomes an empty string, which the filter removes together with its comma.
  return (
    <IonToolbar>
      <button
        slot="start"
        type="button"
        className={styles.avatar}
        aria-label={text('profile')}
        onClick={() => appNavigator().push(AppRouteInfo.sideMenuPage())}
      >
        <AvatarImageView url={picture} size={34} />
      </button>
      <GroupTitle bloc={bloc} />
      <IonButtons slot="end">
        <IonButton
          className={styles.notifications}
          aria-label={[text('notifications'), notificationCount || ''].filter(Boolean).join(', ')}
          onClick={openInbox}
        >
          <span className={styles.bell}>
            <Icon icon={notificationsOutline} />
            <CountBadge count={notificationCount} />
          </span>
        </IonButton>
        <IonButton aria-label={text('search')} onClick={openSearch}>
          <Icon slot="icon-only" icon={search} />
        </IonButton>
      </IonButtons>
    </IonToolbar>
  );
}

/**
 * The title is the group's name if a group is selected, otherwise the text for home. It is a
 * button for switching groups, except for users who can't use groups.
 */
function GroupTitle({ bloc }: { readonly bloc: HomeBloc }) {
  const {
    groupDetails,
    shouldFetchGroupSpecificFeed: isGroupSelected,
    changeGroupLoading,
  } = useBloc(bloc, (state) => state);
  // On the first load the group id is still empty, so the title stays readable. The placeholder
  // appears only when one loaded group is replaced by another.
  const isChanging = changeGroupLoading && groupDetails.groupId !== '';
  const title = isGroupSelected ? groupDetails.groupName : text('home');
  // This hook and the two below must stay above the early return, because React needs the same
  // hooks on every render.
  usePageTitle(title);
  const hasGroups = useHasPermission('groups');
  const { value: hasLoadedRights } = useAccessRights();
  // Show a plain heading only once the rights are known, so the button stays while they load. With
  // a selected group it stays too, even without the permission, so the user can still open the
  // switcher.
  if (hasLoadedRights && !hasGroups && !isGroupSelected)
    return (
      <IonTitle className={styles.centered}>
        <h1>{title}</h1>
      </IonTitle>
    );
  return (
    <IonTitle className={styles.wideCentered}>
      <h1>
        <button type="button" className={styles.title} onClick={() => openGroupSwitcher(bloc)}>
          {isChanging ? (
            <span
              className={styles.namePlaceholder}
              role="status"
              aria-label={text('please_wait')}
            />
          ) : (
            <span className={styles.name} dir="auto">
              {title}
            </span>
          )}
          <Icon icon={chevronDown} />
        </button>
      </h1>
    </IonTitle>
  );
}
