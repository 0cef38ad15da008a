import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { choosePhotos } from '#/shared/compose/files/chooseFiles';

/** The path of one photo. A group's picture doesn't move. */
export async function choosePicture(): Promise<string | undefined> {
  const [photo] = await choosePhotos(90);
  if (!photo?.path.toLowerCase().endsWith('.gif')) return photo?.path;
  appNavigator().showErrorSnackBar(text('file_type_not_supported'));
  return undefined;
}
