/*
 * Registers the profile pages with their names, paths and views. The views are imported
 * dynamically, so the code of a page is not loaded along with this table. The second argument of
 * `lazyView` names the export to take from the module and must change with it.
 */
import { ProfileList } from '#/models/profile/lists';
import { lazyView, pages } from '#/navigation/pages/pageTable';

/**
 * A path can be a record that maps several paths to fixed parameters. The three list paths share
 * one page this way: "profile/hobbies" opens it with the `interest` list.
 */
export const profilePages = pages({
  userProfileSheet: {
    name: 'UserProfileSheet',
    path: { 'people/:userId': {}, profile: { userId: '' } },
    sheet: 'full',
    page: lazyView(() => import('./ProfilePage'), 'ProfilePage'),
  },
  userRewardRecognitionsPage: {
    name: 'UserRewardRecognitionRoute',
    path: 'people/:userId/recognitions',
    page: lazyView(() => import('./recognitions/AllRecognitionsPage'), 'AllRecognitionsPage'),
  },
  editProfileSheet: {
    name: 'EditProfileRoute',
    path: 'profile/edit',
    sheet: 'full',
    page: lazyView(() => import('./edit/EditProfilePage'), 'EditProfilePage'),
  },
  editProfileListSheet: {
    name: 'EditSkillsRoute',
    path: {
      'profile/skills': { list: ProfileList.skills },
      'profile/languages': { list: ProfileList.langauage },
      'profile/hobbies': { list: ProfileList.interest },
    },
    sheet: 'full',
    page: lazyView(() => import('./edit/EditProfileListPage'), 'EditProfileListPage'),
  },
  editSocialPage: {
    name: 'EditSocialRoute',
    path: 'profile/social',
    page: lazyView(() => import('./edit/EditSocialPage'), 'EditSocialPage'),
  },
});
