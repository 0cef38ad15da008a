import { play } from 'ionicons/icons';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { opensOnVideoSite } from '#/views/media/videoSource';
import styles from './VideoBox.module.css';

interface VideoBoxProps {
  readonly url: string;
  readonly title: string;
  readonly picture?: string;
}

/** The preview of a video, which opens it in full screen. */
export function VideoBox({ url, title, picture }: VideoBoxProps) {
  return (
    <button type="button" className={styles.box} onClick={() => playVideo(url)}>
      {picture && <NetworkImageView source={picture} className={styles.picture} />}
      <span className={styles.play}>
        <Icon icon={play} />
      </span>
      <bdi className={styles.title}>{title || text('video')}</bdi>
    </button>
  );
}

function playVideo(videoUrl: string): void {
  if (opensOnVideoSite(videoUrl)) void openBrowserUrl(videoUrl);
  else void appNavigator().push(AppRouteInfo.videoPlayerPage({ videoUrl, dataSource: 'network' }));
}
