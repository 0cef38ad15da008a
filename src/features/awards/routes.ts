import { lazily, pages } from '#/navigation/pages/pageTable';

/** Who has no access to awards finds these pages closed. */
const closed = { needs: 'awards', title: 'appreciate' } as const;

export const awardPages = pages({
  appreciateScreen: {
    ...closed,
    name: 'AppreciateRoute',
    address: 'appreciations',
    page: lazily(() => import('./list/RecognitionsPage'), 'RecognitionsPage'),
  },
  nominatorSearchScreen: {
    ...closed,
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
