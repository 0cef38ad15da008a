import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSubscription } from '#/core/state/useSubscription';
import { nominationUpdates } from '#/models/awards/nominationUpdates';
import { fetchCoreValues, fetchNominations } from '#/models/awards/operations';
import { postUpdates } from '#/models/feed/postUpdates';

interface Nominations {
  /** The id of a user, to load only the nominations that they have made. */
  readonly nominatedBy?: string;
  readonly isReady?: boolean;
}

/** Loads the nominations that the user may see, and updates them when one is decided. */
export const useNominations = ({ nominatedBy, isReady }: Nominations) =>
  usePagedQuery(fetchNominations, nominatedBy, { updatedBy: nominationUpdates, isReady });

export function useCoreValues({ isReady }: { readonly isReady: boolean }) {
  const posts = usePagedQuery(fetchCoreValues, undefined, {
    idOf: ({ feedId }) => feedId,
    isReady,
  });
  useSubscription(postUpdates, { remove: (id) => posts.remove(id) });
  return posts;
}
