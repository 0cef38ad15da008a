import { use, useEffect, useState } from 'react';
import { Refusal } from '#/core/failures/refusal';
import { useFollow } from '#/core/state/useFollow';
import { type Query, useQuery } from '#/core/state/useQuery';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showRefusal } from '#/navigation/failureDisplay';
import type { PageProps } from '#/navigation/pages/pageTable';
import { loadPost } from '#/shared/posts/loadPost';
import { PageContext } from '#/views/frame/PageContext';

type PostPage = Pick<PageProps<'feedDetail'>, 'postId' | 'item' | 'close'>;

/** The post of a page of its own, which closes once the post is gone or never was there for this user. */
export function useOpenPost({ postId, item: known, close }: PostPage): Query<PostDetailsEntity> {
  const post = useQuery(loadPost, postId, { follows: postUpdates, known, isQuiet: !!known });
  const [isGone, setGone] = useState(false);
  useFollow(postUpdates, {
    remove: (id) => {
      if (post.value && id === postId) setGone(true);
    },
  });
  const { isOnTop } = use(PageContext);
  useEffect(() => {
    if (!isGone) return;
    // What the user is writing below it can still be read and copied.
    const leave = () => isOnTop() && !appNavigator().isHeld && close();
    // Deleted from a page above this one, it closes after that.
    return appNavigator().onChange(leave);
  }, [isGone, isOnTop, close]);
  const { loadFailure } = post;
  useEffect(() => {
    if (!(loadFailure instanceof Refusal)) return;
    setGone(true);
    showRefusal(loadFailure.generalServerMessage);
  }, [loadFailure]);
  return post;
}
