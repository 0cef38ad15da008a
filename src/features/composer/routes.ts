import { lazily, pages } from '#/navigation/pages/pageTable';

export const composerPages = pages({
  createPost: {
    name: 'CreatePostRoute',
    address: { ':groupId/new-post': { fromScreen: 'from_feed' } },
    page: lazily(() => import('./CreatePostPage'), 'CreatePostPage'),
  },
  createVideoPost: {
    name: 'CreateVideoRoute',
    page: lazily(() => import('./video/VideoAttachmentPage'), 'VideoAttachmentPage'),
  },
  editPost: {
    name: 'EditPostRoute',
    page: lazily(() => import('./EditPostPage'), 'EditPostPage'),
  },
});
