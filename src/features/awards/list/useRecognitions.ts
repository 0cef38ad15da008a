import { usePagedQuery } from '#/core/paging/usePagedQuery';
import type { Followed } from '#/core/state/updates';
import { nominationUpdates } from '#/models/awards/nominationUpdates';
import { fetchCoreValues, fetchNominations } from '#/models/awards/operations';
import type { CoreValueDomain } from '#/models/awards/records';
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
export const useCoreValues = ({ isReady }: { readonly isReady: boolean }) =>
  usePagedQuery(fetchCoreValues, undefined, { follows: removedPosts, isReady });

const removedPosts: Followed<CoreValueDomain> = {
  idOf: ({ feedId }) => feedId,
  follow: ({ remove }) => postUpdates.follow({ remove }),
};
