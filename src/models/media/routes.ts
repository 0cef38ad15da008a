import { anything, heldList, integer, list, map, text, truth } from '#/core/records/fields';
import { answers } from '#/models/answers';
import type { LocalFilesEntity } from './records';

export const mediaRoutes = {
  imageListScreen: { item: list(text()), index: integer() },
  imagesFullScreenPage: { item: text() },
  videoPlayerPage: { videoUrl: text(), dataSource: anything() },
  /** Answers with the files once all are stored. */
  uploadMediaPage: {
    mediaList: heldList<LocalFilesEntity>(),
    ...answers<readonly LocalFilesEntity[]>(),
  },
  appWebView: {
    webUrl: text(),
    isAuth: truth(),
    isAppBar: truth(),
    queryParams: map().optional(),
  },
  pageNotFound: { adminUrl: truth().optional() },
};
