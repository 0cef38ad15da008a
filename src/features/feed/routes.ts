/*
 * Declares the routes of the feed's pages; each page's code sits behind a dynamic import, and
 * feedDetail accepts paths with or without a comment.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const feedPages = pages({
  feedDetail: {
    name: 'FeedDetailsRoute',
    path: { ':groupId/post/:postId/comment/:commentId': {}, ':groupId/post/:postId': {} },
    page: lazyView(() => import('./details/FeedDetailsPage'), 'FeedDetailsPage'),
  },
  groupFeedScreen: {
    name: 'GroupsFeedRoute',
    needs: 'groups',
    path: ':groupId',
    page: lazyView(() => import('./GroupFeedPage'), 'GroupFeedPage'),
  },
});
