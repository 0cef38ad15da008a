import { useMemo } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { FeedPostVariant } from '#/models/enumerations';
import { PostCard } from '#/shared/posts/cards/PostCard';
import { CommentWanted } from '../comments/commentEvents';
import type { FeedBloc } from '../feedBloc';
import { postCallbacks } from '../list/postCallbacks';
import styles from './OpenPost.module.css';

/** The post at the head of its own page. */
export function OpenPost({ bloc }: { readonly bloc: FeedBloc }) {
  const post = useBloc(bloc, (state) => state.postItem);
  const canInteract = useBloc(
    bloc,
    ({ groupDetails: { isMember, isAdmin } }) => isMember || isAdmin,
  );
  const callbacks = useMemo(
    () => ({
      ...postCallbacks(bloc, { canInteract }),
      onOpenDetails: () => bloc.announce(new CommentWanted()),
    }),
    [bloc, canInteract],
  );
  return (
    <div className={styles.post}>
      <PostCard post={post} variant={FeedPostVariant.details} callbacks={callbacks} />
    </div>
  );
}
