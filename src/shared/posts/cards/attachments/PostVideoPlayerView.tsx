import { videocamOutline } from 'ionicons/icons';
import { run } from '#/core/operations/run';
import { useGuard } from '#/core/state/useGuard';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { fetchSignedVideoUrl } from '#/models/media/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { showRejection } from '#/navigation/failureDisplay';
import { Icon } from '#/views/art/Icon';
import { filterVideos } from './filterAttachments';
import styles from './PostVideoPlayerView.module.css';
import { VideoBox } from './VideoBox';

/** The videos of a post or comment: a single one as a large box, several as rows. */
export function PostVideoPlayerView({ attachments }: Pick<PostDetailsEntity, 'attachments'>) {
  const guard = useGuard();
  const videos = filterVideos(attachments);
  const [first] = videos;
  if (!first) return null;
  if (attachments.length === 1) return <VideoBox url={first.src} title={first.name} />;
  return (
    <ul className={styles.videos}>
      {videos.map(({ src, name }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a post may contain a video twice
        <li key={index}>
          <button
            type="button"
            className={styles.video}
            onClick={() => guard(() => playStoredVideo(src), { showLoading: true })}
          >
            <Icon icon={videocamOutline} />
            <bdi className={styles.name}>{name || text('video')}</bdi>
          </button>
        </li>
      ))}
    </ul>
  );
}

/** Uploaded videos can only be played with a URL that the backend has signed. */
async function playStoredVideo(url: string): Promise<void> {
  const videoUrl = await run(fetchSignedVideoUrl, url);
  if (!videoUrl) return showRejection('Failed to fetch video data !!');
  void appNavigator().push(AppRouteInfo.videoPlayerPage({ videoUrl, dataSource: 'network' }));
}
