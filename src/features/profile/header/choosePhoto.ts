import { gallery } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import { showRejection } from '#/navigation/failureDisplay';
import { cropPicture } from '#/platform/cropPicture';
import { getFileName } from '#/platform/files';
import { requestPermission, showPickerErrors } from '#/shared/compose/files/chooseFiles';

/** Lets the user select and crop a photo. Returns `undefined` if they cancel. */
export async function choosePhoto(signal: AbortSignal): Promise<string | undefined> {
  const photo = await showPickerErrors(async () =>
    (await requestPermission(gallery())) ? gallery().pickPhoto(100) : undefined,
  );
  // Animated images aren't allowed.
  if (!photo || /\.gif$/i.test(getFileName(photo))) return undefined;
  try {
    const texts = { title: text('edit_photo'), done: text('save'), cancel: text('cancel') };
    return await cropPicture(photo, texts, signal);
  } catch (error) {
    // Some browsers can't decode the photo formats of phones.
    AppLogger.error('The photo could not be read', { error });
    showRejection(text('file_type_not_supported'));
    return undefined;
  }
}
