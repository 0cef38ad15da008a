import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { updateProfile } from '#/models/profile/operations';
import type { UserProfileDetailEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';

/** Saves what an editor has changed, and closes it. Every view of the profile follows by itself. */
export function useSaveProfile(details: UserProfileDetailEntity, close: () => void) {
  return useWork(async (changes: Partial<UserProfileDetailEntity>) => {
    await run(updateProfile, { details, changes });
    close();
    appNavigator().showSuccessSnackBar(text('changes_saved'));
  });
}
