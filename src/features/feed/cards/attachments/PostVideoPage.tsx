import { appNavigator } from '#/navigation/appNavigator';
import { VideoPlayerPage } from '#/views/media/VideoPlayerPage';
import { refuse } from '../../refuse';

/** A film, as large as the screen. */
export function PostVideoPage({ videoUrl }: { readonly videoUrl: string }) {
  return (
    <VideoPlayerPage
      videoUrl={videoUrl}
      onClose={() => appNavigator().pop()}
      onFailure={() => refuse('')}
    />
  );
}
