import { DarkStage } from './DarkStage';
import styles from './ProfileImageViewer.module.css';
import { ZoomablePicture } from './ZoomablePicture';

interface ProfileImageViewerProps {
  readonly item: string;
  readonly onClose: () => void;
}

/** One picture on a page of its own, such as a person's photo. */
export function ProfileImageViewer({ item, onClose }: ProfileImageViewerProps) {
  return (
    <DarkStage onClose={onClose}>
      <ZoomablePicture source={item} fit="cover" className={styles.picture} />
    </DarkStage>
  );
}
