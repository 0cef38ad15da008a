import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { preferences } from '#/core/preferences/preferences';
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

export const photoEdit = editSubmission<Photo>({
  kind: 'profile photo',
  name: () => text('edit_photo'),
  async fetch() {
    const { profileImageDp: picture } = await run(fetchOwnProfile);
    // An upload whose response was lost may have changed the photo.
    if (withoutQuery(picture) !== withoutQuery(preferences().get('user_profile_image'))) {
      publishPhotoChange(picture);
      await storeUserPicture(picture);
    }
    return { picture };
  },
  save: async (_, { picture }) =>
    storeUserPicture(await run(uploadProfilePicture, undefined, { file: picture })),
  message: () => text('changes_saved'),
  fileFields: ['picture'],
  // The query contains a signature, which changes.
  isSameContent: (a, b) => withoutQuery(a.picture) === withoutQuery(b.picture),
});
