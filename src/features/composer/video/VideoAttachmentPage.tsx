import { useState } from 'react';
import { run } from '#/core/operations/run';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { getThumbnail } from '#/models/media/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { confirmRemoval } from '../addVideos';
import { EmbedVideo } from './EmbedVideo';
import { isEmbeddable } from './isEmbeddable';
import { UploadVideo } from './UploadVideo';
import { DeleteVideos, UploadVideos, VideoUploadBloc } from './videoUploadBloc';

type AttachmentMethod = 'upload_video' | 'embed_video';

export function VideoAttachmentPage({ close }: PageProps<'createVideoPost'>) {
  const bloc = useOwnedBloc(
    () => new VideoUploadBloc((videoAttachments) => close({ videoAttachments })),
  );
  const { videoList, isEmpty, isUploading, progress } = useBloc(bloc, (state) => state);
  const [tab, setTab] = useState<AttachmentMethod>('upload_video');
  const [url, setUrl] = useState('');
  const [embed, isEmbedding] = useAsyncAction(async () => {
    const getThumbnailModel = await run(getThumbnail, url.trim());
    if (getThumbnailModel.type.toLowerCase() === 'video') close({ getThumbnailModel });
    else appNavigator().showErrorSnackBar('Not a valid URL');
  });

  const confirmDeletion = async (
    reason: 'your_video_erased' | 'upload_video_dismissed_warning',
  ) => {
    const isSure = await confirmRemoval(reason);
    if (isSure) await bloc.add(new DeleteVideos());
    return isSure;
  };
  const leave = async () => {
    if (await confirmDeletion('your_video_erased')) close();
  };
  const selectTab = async (newMethod: AttachmentMethod) => {
    const canSwitch =
      isEmpty || newMethod === tab || (await confirmDeletion('upload_video_dismissed_warning'));
    if (canSwitch) setTab(newMethod);
  };
  useLeaveGuard(isUploading && progress < 100, () => confirmDeletion('your_video_erased'));

  const labels = { upload_video: text('upload_video'), embed_video: text('embed_video') };
  const isUpload = tab === 'upload_video';
  const action = isUpload ? (
    <BarButton
      disabled={videoList.length === 0 || isUploading}
      onClick={() => bloc.add(new UploadVideos())}
    >
      {text('continue_title')}
    </BarButton>
  ) : (
    <BarButton isLoading={isEmbedding} disabled={!isEmbeddable(url)} onClick={() => embed()}>
      {text('embed')}
    </BarButton>
  );
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('attach_video')}
          onBack={isUploading || videoList.length > 0 ? leave : undefined}
          action={action}
        />
      }
      tabs={{ labels, selected: tab, onSelect: selectTab }}
    >
      {isUpload ? <UploadVideo bloc={bloc} /> : <EmbedVideo url={url} onChange={setUrl} />}
    </AppScaffold>
  );
}
