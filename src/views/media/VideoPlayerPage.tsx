import { DarkStage } from './DarkStage';
import { VideoPlayerView } from './VideoPlayerView';

interface VideoPlayerPageProps {
  readonly videoUrl: string;
  readonly onClose: () => void;
  readonly onFailure: () => void;
}

export function VideoPlayerPage({ videoUrl, onClose, onFailure }: VideoPlayerPageProps) {
  return (
    <DarkStage onClose={onClose}>
      <VideoPlayerView address={videoUrl} onFailure={onFailure} />
    </DarkStage>
  );
}
