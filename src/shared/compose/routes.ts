import { lazily, pages } from '#/navigation/pages/pageTable';

export const composePages = pages({
  uploadMediaPage: {
    name: 'UploadMediaRoute',
    page: lazily(() => import('./files/UploadedImagesPage'), 'UploadedImagesPage'),
  },
});
