import { run } from '#/core/operations/run';
import { clapOnPost } from '#/models/comments/operations';
import { refetchPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';

interface ClapState {
  readonly isClapped: boolean;
  readonly clapCount: number;
}

/** The clap state that the user wants, for posts with a request in flight. */
const pendingClaps = new Map<string, { isClapped: boolean }>();

/**
 * Updates the clap optimistically in all views. Requests for a post run one at a time and send only the
 * latest state. A failure is rolled back.
 */
export async function setClap({ postId, isClapped }: PostDetailsEntity, value: boolean) {
  const pendingClap = pendingClaps.get(postId);
  if (pendingClap) {
    pendingClap.isClapped = value;
    postUpdates.change(postId, applyClap(value));
    return;
  }
  const wantedState = { isClapped: value };
  pendingClaps.set(postId, wantedState);
  const endOptimisticUpdate = postUpdates.changeOptimistically(postId, (post) =>
    applyClap(wantedState.isClapped)(post),
  );
  let sentValue = isClapped;
  let isSettled = false;
  try {
    while (sentValue !== wantedState.isClapped) {
      const wantedValue = wantedState.isClapped;
      const response = await run(clapOnPost, { postId, clap: wantedValue });
      if (response.isClapped !== wantedValue) return;
      sentValue = wantedValue;
    }
    isSettled = true;
  } finally {
    pendingClaps.delete(postId);
    endOptimisticUpdate();
    if (!isSettled) {
      postUpdates.change(postId, applyClap(sentValue));
      refetchPost(postId);
    }
  }
}

/**
 * Returns a function that adds or removes the user's clap. It changes the current count, because other
 * users clap, too.
 */
export const applyClap =
  (value: boolean) =>
  ({ isClapped, clapCount }: ClapState): ClapState => ({
    isClapped: value,
    clapCount: Math.max(0, clapCount + Number(value) - Number(isClapped)),
  });
