import { useBloc } from '#/core/state/useBloc';
import { useMay } from '#/models/access/may';
import { occasions } from '#/shared/posts/cards/celebrations/occasions';
import type { FeedBloc } from '../feedBloc';

/** Colleagues who celebrate get their wishes on a board of their own, where the company has one. */
export function useMayComment(bloc: FeedBloc): boolean {
  const hasWishboards = useMay('wishboards');
  return useBloc(
    bloc,
    ({ groupDetails, postItem }) =>
      groupDetails.canComment && !(hasWishboards && occasions.has(postItem.postType.toLowerCase())),
  );
}
