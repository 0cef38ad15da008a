import { useEffect, useState } from 'react';
import { Refusal } from '#/core/failures/refusal';
import { run } from '#/core/operations/run';
import { useFollow } from '#/core/state/useFollow';
import { type Query, useQuery } from '#/core/state/useQuery';
import { fetchFeedPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showRefusal } from '#/navigation/failureDisplay';

interface PostPage {
  readonly postId: string;
  readonly item?: PostDetailsEntity;
  readonly close: () => void;
}

/** The post of a page of its own, which closes once the post is gone or never was there for this user. */
export function useOpenPost({ postId, item: known, close }: PostPage): Query<PostDetailsEntity> {
  const post = useQuery(loadPost, postId, { follows: postUpdates, known, isKnownWell: !!known });
  const [isGone, setGone] = useState(false);
  useFollow(postUpdates, {
    remove: (id) => {
      if (post.value && id === postId) setGone(true);
    },
  });
  useEffect(() => {
    if (!isGone) return;
    close();
    // Deleted from a page above this one, it closes after that.
    return appNavigator().onChange(close);
  }, [isGone, close]);
  const { loadFailure } = post;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer
  useEffect(() => {
    if (!(loadFailure instanceof Refusal)) return;
    close();
    showRefusal(loadFailure.generalServerMessage);
  }, [loadFailure]);
  return post;
}

async function loadPost(postId: string): Promise<PostDetailsEntity> {
  const { postDetailsList, message } = await run(fetchFeedPost, postId);
  const [post] = postDetailsList;
  if (!post) throw new Refusal(message);
  return post;
}
