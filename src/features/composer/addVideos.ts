import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import { ClearMedia, VideosAdded } from '#/shared/compose/files/attachmentsBloc';
import { LinkPicked } from '#/shared/compose/links/linkPreviewBloc';
import type { Writing } from '#/shared/compose/useWriting';

/** Lets the user add films. A film on another site replaces all files. */
export async function addVideos({
  filesBloc,
  linkBloc,
}: Pick<Writing, 'filesBloc' | 'linkBloc'>): Promise<void> {
  const chosen = await appNavigator().push(AppRouteInfo.createVideoPost());
  if (!chosen) return;
  if ('videoAttachments' in chosen) return filesBloc.add(new VideosAdded(chosen));
  // A post shows files or what is behind a link, never both.
  if (!filesBloc.state.isEmpty && !(await mayErase('your_files_erased'))) return;
  void filesBloc.add(new ClearMedia());
  await linkBloc.add(new LinkPicked(chosen));
}

/** Asks before something that was chosen for the post is put away. */
export const mayErase = (reason: MessageKey) =>
  confirm({
    title: text('areYouSure'),
    message: text(reason),
    mainButtonTitle: text('yes_delete'),
    inSheet: true,
  });
