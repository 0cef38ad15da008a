import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { choosePhotos } from '#/shared/compose/files/chooseFiles';

/**
 * Lets the user select a photo, and returns its path. GIFs are rejected, since group pictures can't be
 * animated.
 */
export async function choosePicture(): Promise<string | undefined> {
  const [photo] = await choosePhotos(90);
  if (!photo?.path.toLowerCase().endsWith('.gif')) return photo?.path;
  appNavigator().showErrorSnackBar(text('file_type_not_supported'));
  return undefined;
}
