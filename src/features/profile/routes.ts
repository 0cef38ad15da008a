import { ProfileList } from '#/models/profile/lists';
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const profilePages = pages({
  userProfileSheet: {
    name: 'UserProfileSheet',
    address: { 'people/:userId': {}, profile: { userId: '' } },
    sheet: 'full',
    page: lazyView(() => import('./ProfilePage'), 'ProfilePage'),
  },
  userRewardRecognitionsPage: {
    name: 'UserRewardRecognitionRoute',
    address: 'people/:userId/recognitions',
    page: lazyView(() => import('./recognitions/AllRecognitionsPage'), 'AllRecognitionsPage'),
  },
  editProfileSheet: {
    name: 'EditProfileRoute',
    address: 'profile/edit',
    sheet: 'full',
    page: lazyView(() => import('./edit/EditProfilePage'), 'EditProfilePage'),
  },
  editProfileListSheet: {
    name: 'EditSkillsRoute',
    address: {
      'profile/skills': { list: ProfileList.skills },
      'profile/languages': { list: ProfileList.langauage },
      'profile/hobbies': { list: ProfileList.interest },
    },
    sheet: 'full',
    page: lazyView(() => import('./edit/EditProfileListPage'), 'EditProfileListPage'),
  },
  editSocialPage: {
    name: 'EditSocialRoute',
    address: 'profile/social',
    page: lazyView(() => import('./edit/EditSocialPage'), 'EditSocialPage'),
  },
});
