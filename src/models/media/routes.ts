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
  /** The page closes when all files are uploaded. It then returns them as its result. */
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
