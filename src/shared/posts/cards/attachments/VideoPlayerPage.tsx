import { text } from '#/messages/text';
import { showRefusal } from '#/navigation/failureDisplay';
import { DarkStage } from '#/views/media/DarkStage';
import { VideoPlayerView } from '#/views/media/VideoPlayerView';

interface VideoPlayerPageProps {
  readonly videoUrl: string;
  readonly close: () => void;
}

/** A film, as large as the screen. */
export function VideoPlayerPage({ videoUrl, close }: VideoPlayerPageProps) {
  return (
    <DarkStage title={text('video')} onClose={close}>
      <VideoPlayerView address={videoUrl} onFailure={() => showRefusal()} />
    </DarkStage>
  );
}
