import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import { ClearMedia, VideosAdded } from '#/shared/compose/files/attachmentsBloc';
import { LinkPicked } from '#/shared/compose/links/linkPreviewBloc';
import type { MessageEditor } from '#/shared/compose/useMessageEditor';

/** Lets the user add videos to a post. A video from another website replaces all attached files. */
export async function addVideos({
  filesBloc,
  linkBloc,
}: Pick<MessageEditor, 'filesBloc' | 'linkBloc'>): Promise<void> {
  const selectedVideos = await appNavigator().push(AppRouteInfo.createVideoPost());
  if (!selectedVideos) return;
  if ('videoAttachments' in selectedVideos) return filesBloc.add(new VideosAdded(selectedVideos));
  // A post shows either files or a link preview, never both.
  if (!filesBloc.state.isEmpty && !(await confirmRemoval('your_files_erased'))) return;
  void filesBloc.add(new ClearMedia());
  await linkBloc.add(new LinkPicked(selectedVideos));
}

/** Asks the user to confirm before attachments are removed. */
export const confirmRemoval = (reason: MessageKey) =>
  confirm({
    title: text('areYouSure'),
    message: text(reason),
    mainButtonTitle: text('yes_delete'),
    inSheet: true,
  });
