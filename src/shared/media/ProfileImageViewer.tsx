/*
 * Shows one zoomable picture in a lightbox; `item` is the source of that picture, not a list as in
 * `PostImagesPage`.
 */
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { Lightbox } from '#/views/media/Lightbox';
import { ZoomablePicture } from '#/views/media/ZoomablePicture';
import styles from './ProfileImageViewer.module.css';

export function ProfileImageViewer({ item, close }: PageProps<'imagesFullScreenPage'>) {
  return (
    <Lightbox title={text('photos')} onClose={close}>
      <ZoomablePicture source={item} className={styles.picture} />
    </Lightbox>
  );
}
