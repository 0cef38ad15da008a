import { lazily, pages } from '#/navigation/pages/pageTable';

export const postPages = pages({
  celebrationListScreen: {
    name: 'CelebrationListRoute',
    page: lazily(() => import('./cards/celebrations/CelebrationListPage'), 'CelebrationListPage'),
  },
  shareOnLinkedinScreen: {
    name: 'ShareOnLinkedinRoute',
    page: lazily(() => import('./linkedin/ShareOnLinkedinPage'), 'ShareOnLinkedinPage'),
  },
  shareOnLinkedinWebScreen: {
    name: 'ShareOnLinkedinWebRoute',
    page: lazily(() => import('./linkedin/ShareOnLinkedinWebPage'), 'ShareOnLinkedinWebPage'),
  },
});
