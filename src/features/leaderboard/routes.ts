import { lazyView, pages } from '#/navigation/pages/pageTable';

/** Only users with access to the leaderboard can open these pages. */
const leaderboardAccess = { needs: 'leaderboard', title: 'leaderboard' } as const;

export const leaderboardPages = pages({
  leaderboardPage: {
    ...leaderboardAccess,
    name: 'LeaderboardRoute',
    path: 'leaderboard',
    page: lazyView(() => import('./LeaderboardPage'), 'LeaderboardPage'),
  },
  leaderboardHelpPage: {
    ...leaderboardAccess,
    name: 'LeaderboardHelpRoute',
    path: 'leaderboard/help',
    page: lazyView(() => import('./events/EventsPage'), 'EventsPage'),
  },
  leaderboardFilterPage: {
    ...leaderboardAccess,
    name: 'LeaderboardFilterRoute',
    page: lazyView(() => import('./filter/FilterPage'), 'FilterPage'),
  },
});
