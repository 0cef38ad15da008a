import { showRefusal } from '#/navigation/failureDisplay';
import { VideoPlayerPage } from '#/views/media/VideoPlayerPage';

interface PostVideoPageProps {
  readonly videoUrl: string;
  readonly close: () => void;
}

/** A film, as large as the screen. */
export function PostVideoPage({ videoUrl, close }: PostVideoPageProps) {
  return <VideoPlayerPage videoUrl={videoUrl} onClose={close} onFailure={() => showRefusal('')} />;
}
