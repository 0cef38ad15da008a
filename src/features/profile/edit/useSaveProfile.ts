import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { fetchOwnProfile, updateProfile } from '#/models/profile/operations';
import type { UserProfileDetailEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';

type ChangesIn = (details: UserProfileDetailEntity) => Partial<UserProfileDetailEntity>;

/** Saves what an editor has changed in the profile, which another device may have changed meanwhile. */
export async function saveProfile(changesIn: ChangesIn): Promise<void> {
  const { details } = await run(fetchOwnProfile);
  await run(updateProfile, { details, changes: changesIn(details) });
}

interface Editor {
  /** Under which what is typed there waits for its writer. */
  readonly draft: string;
  readonly close: () => void;
}

/** Closes the editor as well. Every view of the profile follows by itself. */
export function useSaveProfile(changesIn: ChangesIn, { draft, close }: Editor) {
  const save = async () => {
    await saveProfile(changesIn);
    close();
    appNavigator().showSuccessSnackBar(text('changes_saved'));
  };
  return useWork(save, { draft });
}
