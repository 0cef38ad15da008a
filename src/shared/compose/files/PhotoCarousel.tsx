/*
 * Shows photos as carousel pages, each with an overlay while it uploads or after it has failed.
 * The two overlays exclude each other, because `hasFailed` is false during an upload. Page changes
 * and retries go to the parent, which owns the list and passes it back with the new upload state.
 */
import { IonButton } from '@ionic/react';
import { alertCircleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { LocalFilesEntity } from '#/models/media/records';
import { getFileName } from '#/platform/files';
import { Icon } from '#/views/art/Icon';
import { Spinner } from '#/views/loading/Spinner';
import { Carousel } from '#/views/media/Carousel';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { hasFailed } from './attachmentsState';
import styles from './PhotoCarousel.module.css';

interface PhotoCarouselProps {
  /**
   * Each path serves as a React key, so paths must be unique within the list. If no photo has
   * failed, `findIndex` gives the carousel -1 as its initial page.
   */
  readonly photos: readonly LocalFilesEntity[];
  readonly onPageChange: (index: number) => void;
  /**
   * Receives the whole photo, of which the parent can use the path to find its current entry.
   */
  readonly onRetry: (photo: LocalFilesEntity) => void;
}

/** Starts with the first photo whose upload has failed, if there is one. */
export const PhotoCarousel = ({ photos, onPageChange, onRetry }: PhotoCarouselProps) => (
  <Carousel onPageChange={onPageChange} initialPage={photos.findIndex(hasFailed)}>
    {photos.map((photo) => (
      <div key={photo.path} className={styles.photo}>
        <NetworkImageView
          className={styles.picture}
          source={photo.path}
          alt={getFileName(photo.path)}
        />
        {photo.isUploading && (
          <div className={styles.overlay} role="status" aria-label={text('please_wait')}>
            <Spinner />
          </div>
        )}
        {hasFailed(photo) && (
          <div className={styles.overlay} role="alert">
            <Icon icon={alertCircleOutline} />
            {text('something_went_wrong')}
            <IonButton onClick={() => onRetry(photo)}>{text('try_again')}</IonButton>
          </div>
        )}
      </div>
    ))}
  </Carousel>
);
