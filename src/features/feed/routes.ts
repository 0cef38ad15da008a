import { lazily, pages } from '#/navigation/pages/pageTable';

export const feedPages = pages({
  feedDetail: {
    name: 'FeedDetailsRoute',
    address: { ':groupId/post/:postId/comment/:commentId': {}, ':groupId/post/:postId': {} },
    page: lazily(() => import('./details/FeedDetailsPage'), 'FeedDetailsPage'),
  },
  groupFeedScreen: {
    name: 'GroupsFeedRoute',
    needs: 'groups',
    address: ':groupId',
    page: lazily(() => import('./GroupFeedPage'), 'GroupFeedPage'),
  },
});
