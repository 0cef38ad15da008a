import { lazily, pages } from '#/navigation/pages/pageTable';

/** These pages are closed to users without access to the leaderboard. */
const closed = { needs: 'leaderboard', title: 'leaderboard' } as const;

export const leaderboardPages = pages({
  leaderboardPage: {
    ...closed,
    name: 'LeaderboardRoute',
    address: 'leaderboard',
    page: lazily(() => import('./LeaderboardPage'), 'LeaderboardPage'),
  },
  leaderboardHelpPage: {
    ...closed,
    name: 'LeaderboardHelpRoute',
    address: 'leaderboard/help',
    page: lazily(() => import('./events/EventsPage'), 'EventsPage'),
  },
  leaderboardFilterPage: {
    ...closed,
    name: 'LeaderboardFilterRoute',
    page: lazily(() => import('./filter/FilterPage'), 'FilterPage'),
  },
});
