import { ProfileList } from '#/models/profile/lists';
import { lazily, pages } from '#/navigation/pages/pageTable';

export const profilePages = pages({
  userProfileSheet: {
    name: 'UserProfileSheet',
    address: { 'people/:userId': {}, profile: { userId: '' } },
    sheet: 'full',
    page: lazily(() => import('./ProfilePage'), 'ProfilePage'),
  },
  userRewardRecognitionsPage: {
    name: 'UserRewardRecognitionRoute',
    address: 'people/:userId/recognitions',
    page: lazily(() => import('./recognitions/AllRecognitionsPage'), 'AllRecognitionsPage'),
  },
  editProfileSheet: {
    name: 'EditProfileRoute',
    address: 'profile/edit',
    sheet: 'full',
    page: lazily(() => import('./edit/EditProfilePage'), 'EditProfilePage'),
  },
  editProfileListSheet: {
    name: 'EditSkillsRoute',
    address: {
      'profile/skills': { list: ProfileList.skills },
      'profile/languages': { list: ProfileList.langauage },
      'profile/hobbies': { list: ProfileList.interest },
    },
    sheet: 'full',
    page: lazily(() => import('./edit/EditProfileListPage'), 'EditProfileListPage'),
  },
  editSocialPage: {
    name: 'EditSocialRoute',
    address: 'profile/social',
    page: lazily(() => import('./edit/EditSocialPage'), 'EditSocialPage'),
  },
});
