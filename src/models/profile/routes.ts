import { choice, held, text } from '#/core/records/fields';
import { ProfileList } from './lists';
import type { ProfileUserEntity } from './records';

/** What an editor begins with. Without it, as when a link leads there, it asks the service first. */
const edited = { profile: held<ProfileUserEntity>() };

/** A colleague's name and picture, which lists and posts know without asking for the profile. */
export interface Face {
  readonly name: string;
  /** Not known where a name stands in a text; blank for a person without a photo. */
  readonly picture?: string;
}

export const profileRoutes = {
  /** Shows in a sheet, above whatever the user is looking at. An empty id means the user's own. */
  userProfileSheet: { userId: text(), face: held<Face>().notCompared() },
  userRewardRecognitionsPage: { userId: text() },
  editProfileSheet: edited,
  editProfileListSheet: { list: choice(ProfileList).or(ProfileList.skills), ...edited },
  editSocialPage: edited,
};
