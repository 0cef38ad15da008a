import { use, useEffect } from 'react';
import { draftFiles } from '#/core/device';
import { useEditDraft } from '#/core/outbox/useDraft';
import { useEditSubmission } from '#/core/outbox/useEditSubmission';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { appNavigator } from '#/navigation/appNavigator';
import { PageContext } from '#/views/frame/PageContext';
import { OWN_PROFILE_ID } from '../edit/submissions';
import { choosePhoto } from './choosePhoto';
import { photoEdit } from './submissions';

/** @param currentPicture the URL of the current photo */
export function useChangePhoto(
  currentPicture: string,
): [change: () => Promise<void>, isChanging: boolean] {
  const { setLeaveGuard, isTopEntry } = use(PageContext);
  const draft = useEditDraft(photoEdit, OWN_PROFILE_ID, { picture: currentPicture });
  useEffect(() => {
    if (!draft.isSubmitted) draft.setVersions([{ picture: currentPicture }]);
  }, [draft, currentPicture]);
  const [save, isSaving] = useEditSubmission(photoEdit, draft);
  const [change] = useAsyncAction(async () => {
    // While the photo is being cropped, the back button only closes the cropper, not the profile.
    const cropController = new AbortController();
    const removeLeaveGuard = setLeaveGuard(async () => {
      cropController.abort();
      return false;
    });
    // The cropper would hide a page that opens from a notification or link.
    const stopWatching = appNavigator().onChange(() => {
      if (!isTopEntry()) cropController.abort();
    });
    const picture = await choosePhoto(cropController.signal).finally(() => {
      removeLeaveGuard();
      stopWatching();
    });
    if (!picture) return;
    void draftFiles().store(picture);
    await save({ picture });
  });
  return [change, isSaving];
}
