/*
 * Binds the page of uploaded images to the app's navigator, which is looked up at each render.
 */
import type { LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { UploadedImagesPage } from '#/shared/compose/files/UploadedImagesPage';

export const UploadedImages = (page: { readonly mediaList: readonly LocalFilesEntity[] }) => (
  <UploadedImagesPage mediaList={page.mediaList} navigator={appNavigator()} />
);
