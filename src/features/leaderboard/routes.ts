import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const leaderboardPages = pages({
  leaderboardPage: { name: 'LeaderboardRoute', address: 'leaderboard', page: notBuiltYet },
  leaderboardHelpPage: {
    name: 'LeaderboardHelpRoute',
    address: 'leaderboard/help',
    page: notBuiltYet,
  },
  leaderboardFilterPage: { name: 'LeaderboardFilterRoute', page: notBuiltYet },
});
