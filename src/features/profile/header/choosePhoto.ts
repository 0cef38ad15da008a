import { gallery } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import { showRejection } from '#/navigation/failureDisplay';
import { cropPicture } from '#/platform/cropPicture';
import { getFileName } from '#/platform/files';
import { requestPermission, showPickerErrors } from '#/shared/compose/files/chooseFiles';

/** Lets the user choose a photo and cut it out; nothing when they think better of it. */
export async function choosePhoto(isLeft: AbortSignal): Promise<string | undefined> {
  const photo = await showPickerErrors(async () =>
    (await requestPermission(gallery())) ? gallery().pickPhoto(100) : undefined,
  );
  // A face doesn't move.
  if (!photo || /\.gif$/i.test(getFileName(photo))) return undefined;
  try {
    const texts = { title: text('edit_photo'), done: text('save'), cancel: text('cancel') };
    return await cropPicture(photo, texts, isLeft);
  } catch (error) {
    // Not every browser can read what a phone has taken.
    AppLogger.error('The photo could not be read', { error });
    showRejection(text('file_type_not_supported'));
    return undefined;
  }
}
