import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import type { Attachment } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { DocumentTile } from './DocumentTile';
import { filterDocuments, filterImages } from './filterAttachments';
import styles from './PostImagesGrid.module.css';

interface PostImagesGridProps {
  readonly attachments: readonly Attachment[];
  /** Whether to use less space, as in comments. */
  readonly isCompact?: boolean;
}

export function PostImagesGrid({ attachments, isCompact }: PostImagesGridProps) {
  const images = filterImages(attachments).map(({ src }) => src.trim());
  const documents = filterDocuments(attachments);
  const isAlone = attachments.length === 1;
  return (
    <>
      {images.length > 0 && (
        <div className={isCompact && !isAlone ? styles.compact : styles.large}>
          <ul className={images.length === 1 ? styles.single : styles.strip}>
            {images.map((source, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a post may contain an image twice
              <li key={index}>
                <button
                  type="button"
                  aria-label={`${text('photos')} ${index + 1}`}
                  onClick={() => openImages(images, index)}
                >
                  <NetworkImageView source={source} className={styles.image} />
                </button>
              </li>
            ))}
          </ul>
          {images.length > 1 && (
            <bdi className={styles.count}>
              {images.length} {text('photos')}
            </bdi>
          )}
        </div>
      )}
      {documents.length > 0 && (
        <ul className={styles.documents}>
          {documents.map((document, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a post may contain a file twice
            <li key={index}>
              <DocumentTile document={document} />
            </li>
          ))}
        </ul>
      )}
    </>
  );
}

function openImages(item: readonly string[], index: number): void {
  AppLogger.info(`OnTapImages :: ${index}`, 'PostImagesGrid');
  void appNavigator().push(AppRouteInfo.imageListScreen({ item, index }));
}
