/*
 * Registers the pages for writing a post, choosing its videos and editing it. Dynamic imports keep
 * their code out of this module until a page is needed.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const composerPages = pages({
  createPost: {
    name: 'CreatePostRoute',
    path: { ':groupId/new-post': { fromScreen: 'from_feed' } },
    page: lazyView(() => import('./CreatePostPage'), 'CreatePostPage'),
  },
  createVideoPost: {
    name: 'CreateVideoRoute',
    page: lazyView(() => import('./video/VideoAttachmentPage'), 'VideoAttachmentPage'),
  },
  editPost: {
    name: 'EditPostRoute',
    page: lazyView(() => import('./EditPostPage'), 'EditPostPage'),
  },
});
