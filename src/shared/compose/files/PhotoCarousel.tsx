import { IonButton } from '@ionic/react';
import { alertCircleOutline } from 'ionicons/icons';
import { useEffect, useRef } from 'react';
import { text } from '#/messages/text';
import type { LocalFilesEntity } from '#/models/media/records';
import { fileNameOf } from '#/platform/files';
import { Icon } from '#/views/art/Icon';
import { Spinner } from '#/views/loading/Spinner';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { pageInSight } from '#/views/media/pageInSight';
import { smoothly } from '#/views/theme/smoothly';
import { hasFailed } from './attachmentsState';
import styles from './PhotoCarousel.module.css';

interface PhotoCarouselProps {
  readonly photos: readonly LocalFilesEntity[];
  /** The place of the photo in the middle. */
  readonly current: number;
  readonly onMove: (current: number) => void;
  readonly onRetry: (photo: LocalFilesEntity) => void;
}

/** Photos side by side, with a dot for each. It moves to the first one that could not be stored. */
export function PhotoCarousel({ photos, current, onMove, onRetry }: PhotoCarouselProps) {
  const list = useRef<HTMLUListElement>(null);
  const moveTo = (place: number) =>
    list.current?.children[place]?.scrollIntoView({ behavior: smoothly(), block: 'nearest' });

  const firstFailed = photos.findIndex(hasFailed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves once, then the user may move on
  useEffect(() => {
    if (firstFailed >= 0) moveTo(firstFailed);
  }, [firstFailed]);

  return (
    <>
      <ul ref={list} className={styles.carousel} onScroll={(event) => onMove(pageInSight(event))}>
        {photos.map((photo) => (
          <li key={photo.path} className={styles.photo}>
            <NetworkImageView
              className={styles.picture}
              source={photo.path}
              alt={fileNameOf(photo.path)}
            />
            {photo.isUploading && (
              <div className={styles.cover} role="status" aria-label={text('please_wait')}>
                <Spinner />
              </div>
            )}
            {hasFailed(photo) && (
              <div className={styles.cover} role="alert">
                <Icon icon={alertCircleOutline} />
                {text('something_went_wrong')}
                <IonButton onClick={() => onRetry(photo)}>{text('try_again')}</IonButton>
              </div>
            )}
          </li>
        ))}
      </ul>
      {photos.length > 1 && (
        <div className={styles.dots} aria-hidden="true">
          {photos.map(({ path }, place) => (
            <button
              key={path}
              type="button"
              tabIndex={-1}
              className={place === current ? styles.currentDot : styles.dot}
              onClick={() => moveTo(place)}
            />
          ))}
        </div>
      )}
    </>
  );
}
