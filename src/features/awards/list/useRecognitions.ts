import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useFollow } from '#/core/state/useFollow';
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
  usePagedQuery(fetchNominations, nominatedBy, { follows: nominationUpdates, isReady });

/** The thank-you posts that name a core value. */
export function useCoreValues({ isReady }: { readonly isReady: boolean }) {
  const posts = usePagedQuery(fetchCoreValues, undefined, {
    idOf: ({ feedId }) => feedId,
    isReady,
  });
  useFollow(postUpdates, { remove: (id) => posts.remove(id) });
  return posts;
}
