import { enumMember, reference, string } from '#/core/records/fields';
import { ProfileList } from './lists';
import type { ProfileUserEntity } from './records';

/** The profile to edit. If it is missing, as after opening a link, the editor loads it. */
const editorFields = { profile: reference<ProfileUserEntity>() };

/**
 * The name and photo of a colleague, which lists and posts contain. They are shown until the profile is
 * loaded.
 */
export interface PersonPreview {
  readonly name: string;
  /** `undefined` if the photo isn't known, as for a mention. Empty if the person has none. */
  readonly picture?: string;
}

export const profileRoutes = {
  /** Opens in a sheet. An empty id stands for the signed-in user. */
  userProfileSheet: { userId: string(), face: reference<PersonPreview>().notCompared() },
  userRewardRecognitionsPage: { userId: string() },
  editProfileSheet: editorFields,
  editProfileListSheet: {
    list: enumMember(ProfileList).withDefault(ProfileList.skills),
    ...editorFields,
  },
  editSocialPage: editorFields,
};
