import { appNavigator } from '#/navigation/appNavigator';
import { showRefusal } from '#/navigation/failureDisplay';
import { VideoPlayerPage } from '#/views/media/VideoPlayerPage';

/** A film, as large as the screen. */
export function PostVideoPage({ videoUrl }: { readonly videoUrl: string }) {
  return (
    <VideoPlayerPage
      videoUrl={videoUrl}
      onClose={() => appNavigator().pop()}
      onFailure={() => showRefusal('')}
    />
  );
}
