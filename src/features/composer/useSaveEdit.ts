import { useState } from 'react';
import { mayBeDone } from '#/core/operations/mayBeDone';
import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { editPost, fetchFeedPost } from '#/models/feed/operations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { Writing } from '#/shared/compose/useDraft';
import { withNews } from './withNews';
import { changedPost } from './writtenPost';

/**
 * Saves what the user has changed in a post of theirs. It is put into the newest one, which another
 * device may have changed.
 * @param draft the place where it waits, should it be refused after they have left
 */
export function useSaveEdit(
  writing: Writing,
  { item, groupId }: { readonly item: PostDetailsEntity; readonly groupId: string },
  draft: string,
  onSaved: (message: string) => void,
): [save: () => Promise<void>, isSaving: boolean] {
  // An attempt whose answer got lost may have added its files: the next one must not find them there.
  const [lost] = useState<{ over?: PostDetailsEntity }>({});
  return useWork(
    async () => {
      const found = lost.over ?? (await findNewest(item));
      lost.over = found;
      const saved = run(editPost, changedPost(withNews(writing, found), found, groupId));
      const { message } = await saved.catch((failure) => {
        if (!mayBeDone(failure)) lost.over = undefined;
        throw failure;
      });
      onSaved(message);
    },
    { draft },
  );
}

/** An answer may lack the words. Saved like that, the post would lose them. */
async function findNewest(item: PostDetailsEntity): Promise<PostDetailsEntity> {
  const [newest = item] = (await run(fetchFeedPost, item.postId)).postDetailsList;
  return newest.message ? newest : newest.copyWith({ message: item.message });
}
