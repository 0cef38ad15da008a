/*
 * Adds the pages for a post's images, a single picture and a video to the page table, and loads
 * the module of each separately.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const mediaPages = pages({
  imageListScreen: {
    name: 'ImagesListRoute',
    page: lazyView(() => import('./PostImagesPage'), 'PostImagesPage'),
  },
  imagesFullScreenPage: {
    name: 'ImagesFullScreenRoute',
    page: lazyView(() => import('./ProfileImageViewer'), 'ProfileImageViewer'),
  },
  videoPlayerPage: {
    name: 'VideoPlayersRoute',
    page: lazyView(() => import('./VideoPlayerPage'), 'VideoPlayerPage'),
  },
});
