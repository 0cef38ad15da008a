import { enumMember, reference, string } from '#/core/records/fields';
import { ProfileList } from './lists';
import type { ProfileUserEntity } from './records';

/** What an editor begins with. Without it, as when a link leads there, it asks the service first. */
const editorFields = { profile: reference<ProfileUserEntity>() };

/** A colleague's name and picture, which lists and posts know without asking for the profile. */
export interface PersonPreview {
  readonly name: string;
  /** Not known where a name stands in a text; blank for a person without a photo. */
  readonly picture?: string;
}

export const profileRoutes = {
  /** Shows in a sheet, above whatever the user is looking at. An empty id means the user's own. */
  userProfileSheet: { userId: string(), face: reference<PersonPreview>().notCompared() },
  userRewardRecognitionsPage: { userId: string() },
  editProfileSheet: editorFields,
  editProfileListSheet: {
    list: enumMember(ProfileList).withDefault(ProfileList.skills),
    ...editorFields,
  },
  editSocialPage: editorFields,
};
