/*
 * Registers the celebration list and the two LinkedIn pages. Each import() sits in a function, so
 * loading this table doesn't load the pages; the second argument names the export.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const postPages = pages({
  celebrationListScreen: {
    name: 'CelebrationListRoute',
    page: lazyView(() => import('./cards/celebrations/CelebrationListPage'), 'CelebrationListPage'),
  },
  shareOnLinkedinScreen: {
    name: 'ShareOnLinkedinRoute',
    page: lazyView(() => import('./linkedin/ShareOnLinkedinPage'), 'ShareOnLinkedinPage'),
  },
  shareOnLinkedinWebScreen: {
    name: 'ShareOnLinkedinWebRoute',
    page: lazyView(() => import('./linkedin/ShareOnLinkedinWebPage'), 'ShareOnLinkedinWebPage'),
  },
});
