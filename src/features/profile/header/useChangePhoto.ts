import { use } from 'react';
import { draftFiles } from '#/core/device';
import { useDraft } from '#/core/outbox/useDraft';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { PageContext } from '#/views/frame/PageContext';
import { OWN_PROFILE_ID } from '../edit/submissions';
import { choosePhoto } from './choosePhoto';
import { photoEdit } from './submissions';

export function useChangePhoto(): [change: () => Promise<void>, isChanging: boolean] {
  const { setLeaveGuard } = use(PageContext);
  const draft = useDraft(photoEdit.draftKey(OWN_PROFILE_ID));
  const [save, isSaving] = useSubmission(photoEdit, { draft });
  const [change] = useAsyncAction(async () => {
    // While the photo is being cropped, the back button only closes the cropper, not the profile.
    const cropController = new AbortController();
    const removeLeaveGuard = setLeaveGuard(async () => {
      cropController.abort();
      return false;
    });
    const picture = await choosePhoto(cropController.signal).finally(removeLeaveGuard);
    if (!picture) return;
    // The file is kept after a reload as long as a draft contains its path.
    draft.save(JSON.stringify(picture));
    void draftFiles().store(picture);
    await save({ id: OWN_PROFILE_ID, before: { picture: '' }, after: { picture } });
  });
  return [change, isSaving];
}
