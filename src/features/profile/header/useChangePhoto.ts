import { use } from 'react';
import { draftFiles } from '#/core/device';
import { useDraft } from '#/core/outbox/useDraft';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { PageContext } from '#/views/frame/PageContext';
import { OWN_PROFILE_ID } from '../edit/submissions';
import { choosePhoto } from './choosePhoto';
import { photoEdit } from './submissions';

/** Has the user choose a new photo of themselves, and stores it. */
export function useChangePhoto(): [change: () => Promise<void>, isChanging: boolean] {
  const { setLeaveGuard } = use(PageContext);
  const draft = useDraft(photoEdit.draftKey(OWN_PROFILE_ID));
  const [save, isSaving] = useSubmission(photoEdit, { draft });
  const [change] = useAsyncAction(async () => {
    // While the photo lies above the profile, the way back only puts that away.
    const closing = new AbortController();
    const stopAsking = setLeaveGuard(async () => {
      closing.abort();
      return false;
    });
    const picture = await choosePhoto(closing.signal).finally(stopAsking);
    if (!picture) return;
    // The file outlasts a reload for as long as a draft contains its path.
    draft.save(JSON.stringify(picture));
    void draftFiles().store(picture);
    await save({ id: OWN_PROFILE_ID, before: { picture: '' }, after: { picture } });
  });
  return [change, isSaving];
}
