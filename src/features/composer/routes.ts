import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const composerPages = pages({
  createPost: { name: 'CreatePostRoute', page: notBuiltYet },
  createVideoPost: { name: 'CreateVideoRoute', page: notBuiltYet },
  editPost: { name: 'EditPostRoute', page: notBuiltYet },
});
