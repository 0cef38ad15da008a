/*
 * Shows the group's picture as a button that opens GroupIconPicker in a sheet. The picked string
 * goes into the form's picture field, and the new value comes back through useController to be
 * shown.
 */
import { camera } from 'ionicons/icons';
import { type Control, useController } from 'react-hook-form';
import { text } from '#/messages/text';
import { openSheet } from '#/navigation/openSheet';
import { useDraftFileUrl } from '#/shared/compose/files/useDraftFileUrl';
import { Icon } from '#/views/art/Icon';
import { GroupPictureFromUrl } from '#/views/media/GroupPicture';
import { PictureBadge } from '#/views/media/PictureBadge';
import { GroupIconPicker } from './GroupIconPicker';
import type { GroupForm } from './groupForm';
import styles from './PictureField.module.css';

export function PictureField({ control }: { readonly control: Control<GroupForm> }) {
  const { field } = useController({ control, name: 'picture' });
  const choosePicture = async () => {
    // Resolves when the sheet is closed, with the URL of a built-in icon or the path of a photo.
    const selectedPicture = await openSheet<string>((close) => <GroupIconPicker close={close} />, {
      title: text('Select_group_icon'),
    });
    // A sheet that is dismissed without a choice leaves the picture as it was.
    if (selectedPicture) field.onChange(selectedPicture);
  };
  // The field may hold a path to a local file, so useDraftFileUrl turns its value into something
  // that can be displayed.
  return (
    <button
      type="button"
      className={styles.picture}
      aria-label={text('group_image')}
      onClick={choosePicture}
    >
      <GroupPictureFromUrl url={useDraftFileUrl(field.value)} size={96} />
      <PictureBadge size={32}>
        <Icon icon={camera} />
      </PictureBadge>
    </button>
  );
}
