import { usePreference } from '#/core/preferences/usePreference';
import { useBloc } from '#/core/state/useBloc';
import type { FeedBloc } from '../feedBloc';

/** Colleagues who celebrate get their wishes on a board of their own, where the company has one. */
const celebrations = new Set(['new_joinee_v2', 'today_birthday', 'today_work_anniversary']);

export function useMayComment(bloc: FeedBloc): boolean {
  const hasWishboards = usePreference('wishboard_access');
  return useBloc(
    bloc,
    ({ groupDetails, postItem }) =>
      groupDetails.canComment &&
      !(hasWishboards && celebrations.has(postItem.postType.toLowerCase())),
  );
}
