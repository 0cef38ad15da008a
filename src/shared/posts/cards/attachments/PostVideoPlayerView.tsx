import { videocamOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { Attachment } from '#/models/feed/records';
import { Icon } from '#/views/art/Icon';
import { videosAmong } from './mediaKinds';
import styles from './PostVideoPlayerView.module.css';
import { VideoBox } from './VideoBox';

interface PostVideoPlayerViewProps {
  readonly attachments: readonly Attachment[];
  /** Plays one of several, whose stored address has to be signed first. */
  readonly onPlayVideo: (address: string) => void;
}

/** The films of a post or comment: one alone as a large box, others as rows. */
export function PostVideoPlayerView({ attachments, onPlayVideo }: PostVideoPlayerViewProps) {
  const videos = videosAmong(attachments);
  const [first] = videos;
  if (!first) return null;
  if (attachments.length === 1) return <VideoBox address={first.src} title={first.name} />;
  return (
    <ul className={styles.videos}>
      {videos.map(({ src, name }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a post may carry a film twice
        <li key={place}>
          <button type="button" className={styles.video} onClick={() => onPlayVideo(src)}>
            <Icon icon={videocamOutline} />
            <bdi className={styles.name}>{name || text('video')}</bdi>
          </button>
        </li>
      ))}
    </ul>
  );
}
