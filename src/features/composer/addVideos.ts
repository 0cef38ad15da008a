import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { ClearMedia, VideosAdded } from '#/shared/compose/files/attachmentsBloc';
import { LinkPicked } from '#/shared/compose/links/linkPreviewBloc';
import type { Writing } from '#/shared/compose/useDraft';

/** Lets the user add films. One that plays elsewhere takes the place of all files, as a GIF does. */
export async function addVideos({ filesBloc, linkBloc }: Writing): Promise<void> {
  const chosen = await appNavigator().push(AppRouteInfo.createVideoPost());
  if (!chosen) return;
  if ('videoAttachments' in chosen) return filesBloc.add(new VideosAdded(chosen));
  void filesBloc.add(new ClearMedia());
  await linkBloc.add(new LinkPicked(chosen));
}
