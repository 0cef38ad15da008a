import { AppLogger } from '#/core/logging/appLogger';
import { onceForQuickTaps } from '#/core/onceForQuickTaps';
import { appNavigator } from '#/navigation/appNavigator';
import { savePicture } from '#/views/media/downloadFile';
import { PostImageViewer } from '#/views/media/PostImageViewer';

interface PostImagesPageProps {
  readonly item: readonly string[];
  readonly index: number;
  readonly close: () => void;
}

/** The pictures of a post, as large as the screen. */
export function PostImagesPage({ item, index, close }: PostImagesPageProps) {
  const save = (address: string) => {
    AppLogger.info(`OnDownload:: ${item.indexOf(address)} >> ${address}`, 'PostImagesPage');
    const tell = (message: string) => appNavigator().showToast(message);
    void onceForQuickTaps(address, () => savePicture(address, tell));
  };
  return <PostImageViewer item={item} index={index} onClose={close} onDownload={save} />;
}
