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

/** Loads a post for its own page, and closes the page if the post was deleted or the user has no access. */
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
    // Keep the page open if it has unsaved text, which the user may want to copy.
    const leave = () => isTopEntry() && !appNavigator().hasLeaveGuard && close();
    // If another page covers this one, wait until that has closed.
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
