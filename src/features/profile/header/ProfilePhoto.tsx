import { camera } from 'ionicons/icons';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { Spinner } from '#/views/loading/Spinner';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { PictureBadge } from '#/views/media/PictureBadge';
import styles from './ProfilePhoto.module.css';
import { useChangePhoto } from './useChangePhoto';

interface ProfilePhotoProps {
  readonly person: ProfileUserEntity;
  readonly isOwn: boolean;
}

/** Clicking the photo changes it in the user's own profile, and enlarges it in others. */
export function ProfilePhoto({ person, isOwn }: ProfilePhotoProps) {
  const { profileImageDp: item, fullName } = person;
  const photo = <AvatarImageView url={item} name={fullName} size={70} />;
  if (isOwn) return <EditablePhoto picture={item}>{photo}</EditablePhoto>;
  if (!item) return <span className={styles.photo}>{photo}</span>;
  return (
    <button
      type="button"
      className={styles.photo}
      aria-label={fullName}
      onClick={() => appNavigator().push(AppRouteInfo.imagesFullScreenPage({ item }))}
    >
      {photo}
    </button>
  );
}

interface EditablePhotoProps {
  readonly picture: string;
  readonly children: React.ReactNode;
}

function EditablePhoto({ picture, children }: EditablePhotoProps) {
  const [change, isChanging] = useChangePhoto(picture);
  return (
    <button
      type="button"
      className={styles.photo}
      aria-label={text('edit_photo')}
      aria-busy={isChanging}
      onClick={change}
    >
      {children}
      <PictureBadge size={26}>{isChanging ? <Spinner /> : <Icon icon={camera} />}</PictureBadge>
    </button>
  );
}
