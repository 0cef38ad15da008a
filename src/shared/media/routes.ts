import { lazily, pages } from '#/navigation/pages/pageTable';

export const mediaPages = pages({
  imagesFullScreenPage: {
    name: 'ImagesFullScreenRoute',
    page: lazily(() => import('./ProfileImageViewer'), 'ProfileImageViewer'),
  },
});
