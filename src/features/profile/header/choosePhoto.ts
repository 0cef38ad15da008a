import { gallery } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import { showRefusal } from '#/navigation/failureDisplay';
import { cropPicture } from '#/platform/cropPicture';
import { fileNameOf } from '#/platform/files';
import { allowed, tellingFailures } from '#/shared/compose/files/chooseFiles';

/** Lets the user choose a photo and cut it out; nothing when they think better of it. */
export async function choosePhoto(isLeft: AbortSignal): Promise<string | undefined> {
  const photo = await tellingFailures(async () =>
    (await allowed(gallery())) ? gallery().pickPhoto(100) : undefined,
  );
  // A face doesn't move.
  if (!photo || /\.gif$/i.test(fileNameOf(photo))) return undefined;
  try {
    const texts = { title: text('edit_photo'), done: text('save'), cancel: text('cancel') };
    return await cropPicture(photo, texts, isLeft);
  } catch (error) {
    // Not every browser can read what a phone has taken.
    AppLogger.error('The photo could not be read', { error });
    showRefusal(text('file_type_not_supported'));
    return undefined;
  }
}
