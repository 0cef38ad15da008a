import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const awardPages = pages({
  appreciateScreen: {
    name: 'AppreciateRoute',
    address: { appreciations: { isComingFromSidebar: true } },
    page: notBuiltYet,
  },
  awardDetails: {
    name: 'AwardDetailRoute',
    address: 'appreciatelist/:nominationId',
    page: notBuiltYet,
  },
});
