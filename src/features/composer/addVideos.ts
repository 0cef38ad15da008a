import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import { ClearMedia, VideosAdded } from '#/shared/compose/files/attachmentsBloc';
import { LinkPicked } from '#/shared/compose/links/linkPreviewBloc';
import type { MessageEditor } from '#/shared/compose/useMessageEditor';

/** Lets the user add films. A film on another site replaces all files. */
export async function addVideos({
  filesBloc,
  linkBloc,
}: Pick<MessageEditor, 'filesBloc' | 'linkBloc'>): Promise<void> {
  const selectedVideos = await appNavigator().push(AppRouteInfo.createVideoPost());
  if (!selectedVideos) return;
  if ('videoAttachments' in selectedVideos) return filesBloc.add(new VideosAdded(selectedVideos));
  // A post shows files or what is behind a link, never both.
  if (!filesBloc.state.isEmpty && !(await confirmRemoval('your_files_erased'))) return;
  void filesBloc.add(new ClearMedia());
  await linkBloc.add(new LinkPicked(selectedVideos));
}

/** Asks before something that was chosen for the post is put away. */
export const confirmRemoval = (reason: MessageKey) =>
  confirm({
    title: text('areYouSure'),
    message: text(reason),
    mainButtonTitle: text('yes_delete'),
    inSheet: true,
  });
