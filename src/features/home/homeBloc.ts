import { RemoteException } from '#/core/failures/remoteException';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { text } from '#/messages/text';
import { checkOnboardingStatus, sendLoginLinkMail } from '#/models/account/operations';
import { DiyCheckStatusModel } from '#/models/account/records';
import { fetchGroupDetails, fetchGroupRights } from '#/models/groups/operations';
import { fetchRecommendationCount, fetchUnviewedCount } from '#/models/notifications/operations';
import { fetchAdminUserProfile } from '#/models/people/operations';
import { appNavigator } from '#/navigation/appNavigator';
import {
  GetSuperAdminDataApi,
  GroupOutdated,
  HomeState,
  InitOrChangeGroup,
  NotificationPageInitiated,
} from './records';

export class HomeBloc extends BaseFeatureBloc<
  HomeState,
  InitOrChangeGroup | GroupOutdated | NotificationPageInitiated | GetSuperAdminDataApi
> {
  /** The last state of the company's feed, so that users can return to it when offline. */
  #lastHomeState: Partial<HomeState> | undefined;

  constructor() {
    super(new HomeState());
    this.on(InitOrChangeGroup, async ({ groupId }) => {
      this.emit({ wantedGroupId: groupId });
      await this.load(() => this.#change(groupId), {
        loadingField: 'changeGroupLoading',
        latestOnlyKey: 'group',
        // If no group is visible, the page itself shows the error and a button to retry.
        reportError: this.state.groupDetails.groupId ? true : 'never',
      });
      await storeSelectedGroup(this.state);
    });
    this.on(GroupOutdated, ({ groupId }) => this.#refetchGroup(groupId));
    this.on(NotificationPageInitiated, () =>
      this.load(fetchUnreadCounts, { latestOnlyKey: 'counts', isInBackground: true }),
    );
    this.on(GetSuperAdminDataApi, ({ whichApi }) => {
      if (whichApi === 'init')
        return this.runGuarded(fetchOnboardingStatus, { reportError: 'never' });
      if (whichApi === 'sent link')
        return this.runGuarded(mailOnboardingLink, { showLoading: true });
    });
  }

  async #change(groupId: string): Promise<Partial<HomeState>> {
    const { groupDetails, isDefaultGroup, shouldFetchGroupSpecificFeed } = this.state;
    if (groupDetails.groupId && !shouldFetchGroupSpecificFeed) {
      // The user has returned before the selected group was loaded. Keep the current state.
      if (!groupId) return {};
      this.#lastHomeState = { groupDetails, isDefaultGroup, shouldFetchGroupSpecificFeed };
    }
    return showGroup(groupId).catch((failure) => {
      const isOffline = failure instanceof RemoteException && failure.isConnectionError;
      if (groupId || !this.#lastHomeState || !isOffline) throw failure;
      return this.#lastHomeState;
    });
  }

  async #refetchGroup(changedId: string): Promise<void> {
    const {
      changeGroupLoading,
      groupDetails: previousDetails,
      shouldFetchGroupSpecificFeed,
    } = this.state;
    const { groupId } = previousDetails;
    // An update without an id doesn't affect the main group, since nobody can leave it.
    const isStale = changedId ? changedId === groupId : !groupId || shouldFetchGroupSpecificFeed;
    if (changeGroupLoading || !isStale) return;
    // If no group was found before, try again.
    const refetch = async () =>
      groupId ? { groupDetails: await run(fetchGroupRights, groupId) } : showGroup('');
    await this.load(refetch, {
      loadingField: 'changeGroupLoading',
      latestOnlyKey: 'group',
      isInBackground: true,
    });
    const currentGroup = this.state.groupDetails;
    // Compare the ids, because the user may have selected another group in the meantime.
    const hasLeft =
      currentGroup.groupId === groupId && previousDetails.isMember && !currentGroup.isMember;
    if (changedId && hasLeft && shouldFetchGroupSpecificFeed)
      await this.add(new InitOrChangeGroup());
    else if (!groupId) await storeSelectedGroup(this.state);
  }
}

async function showGroup(groupId: string) {
  const groupDetails = await run(fetchGroupDetails, groupId);
  if (!groupDetails.groupId) {
    appNavigator().showErrorSnackBar(text('group_details_not_found'));
    return {};
  }
  const isHome = groupId === '';
  return {
    groupDetails,
    isDefaultGroup: isHome && groupDetails.groupType.toLowerCase() === 'default',
    shouldFetchGroupSpecificFeed: !isHome,
  };
}

/** Stores the visible group and the main group for other pages. */
async function storeSelectedGroup({
  groupDetails,
  shouldFetchGroupSpecificFeed,
}: HomeState): Promise<void> {
  const { groupId, groupName } = groupDetails;
  if (!groupId) return;
  const isHome = !shouldFetchGroupSpecificFeed;
  if (isHome) await preferences().setAll({ groupID: groupId, groupName });
  await preferences().setAll({
    is_home_tab_selected: isHome,
    selected_group_id: groupId,
    selected_group_name: groupName,
  });
}

async function fetchUnreadCounts() {
  const { unviewedNotification } = await run(fetchUnviewedCount);
  const { recommendationCount } = await run(fetchRecommendationCount);
  return { notificationCount: unviewedNotification, recommendationCount };
}

/** Checks whether an administrator must finish the setup, and stores the result for the next start. */
async function fetchOnboardingStatus(): Promise<void> {
  const { accessRoleName } = await run(fetchAdminUserProfile);
  const isAdministrator = accessRoleName === 'Super Admin';
  const { stepCompleted, totalStep } = isAdministrator
    ? await run(checkOnboardingStatus)
    : new DiyCheckStatusModel();
  await preferences().set('is_setup_pending', stepCompleted !== totalStep);
}

async function mailOnboardingLink(): Promise<void> {
  const message = await run(sendLoginLinkMail);
  appNavigator().showSuccessSnackBar(message);
}
