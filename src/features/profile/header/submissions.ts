import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { withoutQuery } from '#/core/urls/url';
import { text } from '#/messages/text';
import { storeUserPicture } from '#/models/account/currentUser';
import {
  fetchOwnProfile,
  publishPhotoChange,
  uploadProfilePicture,
} from '#/models/profile/operations';

interface Photo {
  /** The file path of a new photo, or the URL of the current one. */
  readonly picture: string;
}

const edit = editSubmission<Photo>({
  kind: 'profile photo',
  name: () => text('edit_photo'),
  fetch: async () => ({ picture: (await run(fetchOwnProfile)).profileImageDp }),
  save: async (_, { picture }) =>
    storeUserPicture(await run(uploadProfilePicture, undefined, { file: picture })),
  message: () => text('changes_saved'),
  fileFields: ['picture'],
});

export const photoEdit: typeof edit = {
  ...edit,
  /** The upload has succeeded if the URL has changed. */
  async verify({ id }, requests) {
    const { picture } = await edit.fetch(id);
    const previousPicture = requests?.at(-1)?.before.picture;
    if (previousPicture === undefined || withoutQuery(picture) === withoutQuery(previousPicture))
      return undefined;
    publishPhotoChange(picture);
    await storeUserPicture(picture);
    return { message: text('changes_saved') };
  },
};
