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
 * Asks who is signed in, and keeps the answer for the screens that need it at once and for the next
 * start. An answer without a user leaves what is known.
 */
export async function loadUserDetails(): Promise<UserDetailsDataModel> {
  const user = await run(getUserDetails);
  if (user.employeeUserId) storeUser(user);
  return user;
}

/** The signed-in user as last kept; the backend is asked only where none is kept. */
export async function getUserDetailsCachedFirst(): Promise<UserDetailsDataModel> {
  const [user] = await localObjectStore().listUserDetails();
  return user ? toUserDetailsDataModelFromStore(user) : loadUserDetails();
}

/** The user has a new picture: all who show it look for it here. */
export async function storeUserPicture(profileImageDp: string): Promise<void> {
  await preferences().set('user_profile_image', profileImageDp);
  const [user] = await localObjectStore().listUserDetails();
  if (user) storeLocalUser(user.copyWith({ profileImageDp }));
}

/** All know at once who it is. A device that is slow to write, or has no room, keeps nobody out. */
function storeUser(user: UserDetailsDataModel): void {
  storeLocalUser(toLocalUserData(user));
  const storing = preferences().setAll({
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
  logStorageFailure(storing);
}

const storeLocalUser = (user: LocalUserData) =>
  logStorageFailure(localObjectStore().putUserDetails(user));

function logStorageFailure(keeping: Promise<void>): void {
  keeping.catch((error) => AppLogger.error('User details not stored', { error }));
}
