import { use } from 'react';
import { useChange } from '#/core/changes/useChange';
import { useDraft } from '#/core/changes/useDraft';
import { keptFiles } from '#/core/device';
import { useWork } from '#/core/state/useWork';
import { PageContext } from '#/views/frame/PageContext';
import { OWN } from '../edit/changes';
import { photoEdit } from './changes';
import { choosePhoto } from './choosePhoto';

/** Has the user choose a new photo of themselves, and stores it. */
export function useChangePhoto(): [change: () => Promise<void>, isChanging: boolean] {
  const { beforeLeaving } = use(PageContext);
  const draft = useDraft(photoEdit.placeOf(OWN));
  const [save, isSaving] = useChange(photoEdit, { draft });
  const [change] = useWork(async () => {
    // While the photo lies above the profile, the way back only puts that away.
    const left = new AbortController();
    const stopAsking = beforeLeaving(async () => {
      left.abort();
      return false;
    });
    const picture = await choosePhoto(left.signal).finally(stopAsking);
    if (!picture) return;
    // The file outlasts a reload for as long as a draft contains its path.
    draft.keep(JSON.stringify(picture));
    void keptFiles().keep(picture);
    await save({ id: OWN, before: { picture: '' }, after: { picture } });
  });
  return [change, isSaving];
}
