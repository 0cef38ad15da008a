import {
  anyValue,
  boolean,
  integer,
  list,
  map,
  referenceList,
  string,
} from '#/core/records/fields';
import { closesWith } from '#/models/routeResult';
import type { LocalFilesEntity } from './records';

export const mediaRoutes = {
  imageListScreen: { item: list(string()), index: integer() },
  imagesFullScreenPage: { item: string() },
  videoPlayerPage: { videoUrl: string(), dataSource: anyValue() },
  /** Closes with the files after all of them have been uploaded. */
  uploadMediaPage: {
    mediaList: referenceList<LocalFilesEntity>(),
    ...closesWith<readonly LocalFilesEntity[]>(),
  },
  appWebView: {
    webUrl: string(),
    isAuth: boolean(),
    isAppBar: boolean(),
    queryParams: map().optional(),
  },
  pageNotFound: { adminUrl: boolean().optional() },
};
