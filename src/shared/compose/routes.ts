import { lazyView, pages } from '#/navigation/pages/pageTable';

export const composePages = pages({
  uploadMediaPage: {
    name: 'UploadMediaRoute',
    page: lazyView(() => import('./files/UploadedImagesPage'), 'UploadedImagesPage'),
  },
});
