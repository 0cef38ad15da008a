import { use } from 'react';
import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { keepUserPicture } from '#/models/account/currentUser';
import { uploadProfilePicture } from '#/models/profile/operations';
import { PageContext } from '#/views/frame/PageContext';
import { choosePhoto } from './choosePhoto';

/** Has the user choose a new photo of themselves, and stores it. */
export function useChangePhoto(): [change: () => Promise<void>, isChanging: boolean] {
  const { beforeLeaving } = use(PageContext);
  const [upload, isUploading] = useWork(async (file: string) => {
    await keepUserPicture(await run(uploadProfilePicture, undefined, { file }));
  });
  const [change] = useWork(async () => {
    // While the photo lies above the profile, the way back only puts that away.
    const left = new AbortController();
    const stopAsking = beforeLeaving(async () => {
      left.abort();
      return false;
    });
    const photo = await choosePhoto(left.signal).finally(stopAsking);
    if (photo) await upload(photo);
  });
  return [change, isUploading];
}
