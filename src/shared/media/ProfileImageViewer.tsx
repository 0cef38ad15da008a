import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { DarkStage } from '#/views/media/DarkStage';
import { ZoomablePicture } from '#/views/media/ZoomablePicture';
import styles from './ProfileImageViewer.module.css';

/** One picture on a page of its own, such as a person's photo. */
export function ProfileImageViewer({ item, close }: PageProps<'imagesFullScreenPage'>) {
  return (
    <DarkStage title={text('photos')} onClose={close}>
      <ZoomablePicture source={item} className={styles.picture} />
    </DarkStage>
  );
}
