import { lazily, pages } from '#/navigation/pages/pageTable';

export const mediaPages = pages({
  imageListScreen: {
    name: 'ImagesListRoute',
    page: lazily(() => import('./PostImagesPage'), 'PostImagesPage'),
  },
  imagesFullScreenPage: {
    name: 'ImagesFullScreenRoute',
    page: lazily(() => import('./ProfileImageViewer'), 'ProfileImageViewer'),
  },
  videoPlayerPage: {
    name: 'VideoPlayersRoute',
    page: lazily(() => import('./VideoPlayerPage'), 'VideoPlayerPage'),
  },
});
