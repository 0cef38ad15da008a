import { MAX_NAME_LENGTH, truncate } from '#/core/format/truncate';
import type { ThumbnailInfo } from '#/models/feed/records';
import { openLink } from '#/navigation/links/openLink';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './LinkPreviewCard.module.css';
import { VideoBox } from './VideoBox';

/** The preview of a link in a post or comment. Videos play inside the app. */
export function LinkPreviewCard({ link }: { readonly link: ThumbnailInfo }) {
  const { title, description, images, type } = link;
  const url = link.url.trim();
  if (!url) return null;
  if (type.toLowerCase() === 'video') {
    return <VideoBox url={url} title={title} picture={images} />;
  }
  return (
    <button type="button" className={styles.card} onClick={() => openLink(url)}>
      {images && <NetworkImageView source={images} className={styles.picture} />}
      <span className={styles.text}>
        {title && (
          <span className={styles.title} dir="auto">
            {title}
          </span>
        )}
        {description && (
          <span className={styles.description} dir="auto">
            {description}
          </span>
        )}
        <span className={styles.url} dir="auto">
          {truncate(url, MAX_NAME_LENGTH)}
        </span>
      </span>
    </button>
  );
}
