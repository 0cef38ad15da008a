import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSubscription } from '#/core/state/useSubscription';
import { nominationUpdates } from '#/models/awards/nominationUpdates';
import { fetchCoreValues, fetchNominations } from '#/models/awards/operations';
import { postUpdates } from '#/models/feed/postUpdates';

interface Nominations {
  /** Only those that this person has proposed. */
  readonly nominatedBy?: string;
  readonly isReady?: boolean;
}

/** The nominations that the user may see. What becomes of one, it learns from the page of that one. */
export const useNominations = ({ nominatedBy, isReady }: Nominations) =>
  usePagedQuery(fetchNominations, nominatedBy, { updatedBy: nominationUpdates, isReady });

/** The thank-you posts that name a core value. */
export function useCoreValues({ isReady }: { readonly isReady: boolean }) {
  const posts = usePagedQuery(fetchCoreValues, undefined, {
    idOf: ({ feedId }) => feedId,
    isReady,
  });
  useSubscription(postUpdates, { remove: (id) => posts.remove(id) });
  return posts;
}
