import { lazyView, pages } from '#/navigation/pages/pageTable';

/** Only users with access to awards can open these pages. */
const awardAccess = { needs: 'awards', title: 'appreciate' } as const;

export const awardPages = pages({
  appreciateScreen: {
    ...awardAccess,
    name: 'AppreciateRoute',
    path: { appreciations: {}, 'appreciatelist/award': {} },
    page: lazyView(() => import('./list/RecognitionsPage'), 'RecognitionsPage'),
  },
  nominatorSearchScreen: {
    ...awardAccess,
    name: 'AppreciateSearchRoute',
    path: 'appreciations/search',
    page: lazyView(() => import('./list/NominatorSearchPage'), 'NominatorSearchPage'),
  },
  awardDetails: {
    name: 'AwardDetailRoute',
    path: 'appreciatelist/:nominationId',
    page: lazyView(() => import('./nomination/NominationPage'), 'NominationPage'),
  },
});
