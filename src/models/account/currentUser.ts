import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { localObjectStore } from '#/core/store/localObjectStore';
import type { LocalUserData } from '#/core/store/localUserData';
import {
  toLocalUserData,
  toUserDetailsDataModelFromStore,
  type UserDetailsDataModel,
} from '#/models/people/records';
import { getUserDetails } from './operations';

/**
 * Loads the signed-in user, and stores the details for the next start. An empty response doesn't overwrite
 * them.
 */
export async function loadUserDetails(): Promise<UserDetailsDataModel> {
  const user = await run(getUserDetails);
  if (user.employeeUserId) storeUser(user);
  return user;
}

/** Returns the stored details of the signed-in user, or loads them if there are none. */
export async function getUserDetailsCachedFirst(): Promise<UserDetailsDataModel> {
  const [user] = await localObjectStore().listUserDetails();
  return user ? toUserDetailsDataModelFromStore(user) : loadUserDetails();
}

/** Stores the URL of the user's new photo. Views that show it update automatically. */
export async function storeUserPicture(profileImageDp: string): Promise<void> {
  await preferences().set('user_profile_image', profileImageDp);
  const [user] = await localObjectStore().listUserDetails();
  if (user) storeLocalUser(user.copyWith({ profileImageDp }));
}

/** Stores the user without waiting, because slow or full storage must not prevent the sign-in. */
function storeUser(user: UserDetailsDataModel): void {
  storeLocalUser(toLocalUserData(user));
  const userStored = preferences().setAll({
    pointsName: user.pointsName,
    tavrin_redemption_status: user.tavrinRedemptionStatus,
    backgroundColor: user.backgroundColor,
    companyName: user.companyName,
    userEmail: user.employeeEmail,
    show_all_feeds: user.showAllFeeds,
    show_relevant_feeds: user.show_relevant_feeds,
    user_profile_image: user.profileImageDp,
    user_id: String(user.employeeUserId),
  });
  logStorageFailure(userStored);
}

const storeLocalUser = (user: LocalUserData) =>
  logStorageFailure(localObjectStore().putUserDetails(user));

function logStorageFailure(userStored: Promise<void>): void {
  userStored.catch((error) => AppLogger.error('User details not stored', { error }));
}
