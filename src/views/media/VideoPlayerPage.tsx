import { close } from 'ionicons/icons';
import { text } from '#/messages/text';
import { DarkStage, StageButton } from './DarkStage';
import { VideoPlayerView } from './VideoPlayerView';

interface VideoPlayerPageProps {
  readonly videoUrl: string;
  readonly onClose: () => void;
  readonly onFailure: () => void;
}

export function VideoPlayerPage({ videoUrl, onClose, onFailure }: VideoPlayerPageProps) {
  return (
    <DarkStage buttons={<StageButton icon={close} label={text('close')} onPress={onClose} />}>
      <VideoPlayerView address={videoUrl} onFailure={onFailure} />
    </DarkStage>
  );
}
