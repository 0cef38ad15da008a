import { lazily, pages } from '#/navigation/pages/pageTable';

/** These pages are closed to users without access to awards. */
const closed = { needs: 'awards', title: 'appreciate' } as const;

export const awardPages = pages({
  appreciateScreen: {
    ...closed,
    name: 'AppreciateRoute',
    address: { appreciations: {}, 'appreciatelist/award': {} },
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
