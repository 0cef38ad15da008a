import { lazily, pages } from '#/navigation/pages/pageTable';

export const awardPages = pages({
  appreciateScreen: {
    name: 'AppreciateRoute',
    address: 'appreciations',
    page: lazily(() => import('./list/RecognitionsPage'), 'RecognitionsPage'),
  },
  nominatorSearchScreen: {
    name: 'AppreciateSearchRoute',
    address: 'appreciations/search',
    page: lazily(() => import('./list/NominatorSearchPage'), 'NominatorSearchPage'),
  },
  awardDetails: {
    name: 'AwardDetailRoute',
    address: 'appreciatelist/:nominationId',
    page: lazily(() => import('./nomination/NominationPage'), 'NominationPage'),
  },
});
