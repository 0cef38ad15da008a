/*
 * Declares the route entries for a user's profile sheet and recognitions page, both still pointing
 * at the notBuiltYet placeholder.
 */
import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const peoplePages = pages({
  userProfileSheet: {
    name: 'UserProfileSheet',
    address: 'people/:userId',
    sheet: 'full',
    page: notBuiltYet,
  },
  userRewardRecognitionsPage: {
    name: 'UserRewardRecognitionRoute',
    address: 'people/:userId/recognitions',
    page: notBuiltYet,
  },
});
