import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { VideoPlayerPage } from '#/views/media/VideoPlayerPage';

/** A film, as large as the screen. */
export function PostVideoPage({ videoUrl }: { readonly videoUrl: string }) {
  return (
    <VideoPlayerPage
      videoUrl={videoUrl}
      onClose={() => appNavigator().pop()}
      onFailure={() => appNavigator().showErrorSnackBar(text('something_went_wrong'), 4000)}
    />
  );
}
