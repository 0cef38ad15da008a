import { use, useEffect, useState } from 'react';
import { RejectedException } from '#/core/failures/rejectedException';
import { type Query, useQuery } from '#/core/state/useQuery';
import { useSubscription } from '#/core/state/useSubscription';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showRejection } from '#/navigation/failureDisplay';
import type { PageProps } from '#/navigation/pages/pageTable';
import { loadPost } from '#/shared/posts/loadPost';
import { PageContext } from '#/views/frame/PageContext';

type PostPageProps = Pick<PageProps<'feedDetail'>, 'postId' | 'item' | 'close'>;

/** The post of a page of its own, which closes once the post is gone or never was there for this user. */
export function usePostQuery({
  postId,
  item: initialData,
  close,
}: PostPageProps): Query<PostDetailsEntity> {
  const post = useQuery(loadPost, postId, {
    updatedBy: postUpdates,
    initialData,
    hidesErrors: !!initialData,
  });
  const [isGone, setGone] = useState(false);
  useSubscription(postUpdates, {
    remove: (id) => {
      if (post.value && id === postId) setGone(true);
    },
  });
  const { isTopEntry } = use(PageContext);
  useEffect(() => {
    if (!isGone) return;
    // What the user is writing below it can still be read and copied.
    const leave = () => isTopEntry() && !appNavigator().hasLeaveGuard && close();
    // Deleted from a page above this one, it closes after that.
    return appNavigator().onChange(leave);
  }, [isGone, isTopEntry, close]);
  const { loadFailure } = post;
  useEffect(() => {
    if (!(loadFailure instanceof RejectedException)) return;
    setGone(true);
    showRejection(loadFailure.generalServerMessage);
  }, [loadFailure]);
  return post;
}
