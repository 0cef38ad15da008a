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

/** One's own photo can be changed, those of others are looked at. */
export function ProfilePhoto({ person, isOwn }: ProfilePhotoProps) {
  const { profileImageDp: item, fullName } = person;
  const photo = <AvatarImageView address={item} name={fullName} size={70} />;
  if (isOwn) return <ChangingPhoto>{photo}</ChangingPhoto>;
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

function ChangingPhoto({ children }: { readonly children: React.ReactNode }) {
  const [change, isChanging] = useChangePhoto();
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
