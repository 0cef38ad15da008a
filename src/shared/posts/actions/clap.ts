import { run } from '#/core/operations/run';
import { clapOnPost } from '#/models/comments/operations';
import { refetchPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';

interface ClapState {
  readonly isClapped: boolean;
  readonly clapCount: number;
}

/** Whether the user wants to have clapped, for the posts about which the service is being told. */
const pendingClaps = new Map<string, { isClapped: boolean }>();

/**
 * A clap shows at once, wherever the post does. The service hears of a post's claps one after the
 * other, and only of the latest wish; what it refuses or doesn't hear of is taken back.
 */
export async function setClap({ postId, isClapped }: PostDetailsEntity, value: boolean) {
  const pendingClap = pendingClaps.get(postId);
  if (pendingClap) {
    pendingClap.isClapped = value;
    postUpdates.change(postId, applyClap(value));
    return;
  }
  const wish = { isClapped: value };
  pendingClaps.set(postId, wish);
  const end = postUpdates.changeOptimistically(postId, (post) => applyClap(wish.isClapped)(post));
  let sentValue = isClapped;
  let isSettled = false;
  try {
    while (sentValue !== wish.isClapped) {
      const wantedValue = wish.isClapped;
      const response = await run(clapOnPost, { postId, clap: wantedValue });
      if (response.isClapped !== wantedValue) return;
      sentValue = wantedValue;
    }
    isSettled = true;
  } finally {
    pendingClaps.delete(postId);
    end();
    if (!isSettled) {
      postUpdates.change(postId, applyClap(sentValue));
      refetchPost(postId);
    }
  }
}

/** What a clap, or taking it back, makes of a post or comment. Others clap too, so it counts from what is known. */
export const applyClap =
  (value: boolean) =>
  ({ isClapped, clapCount }: ClapState): ClapState => ({
    isClapped: value,
    clapCount: Math.max(0, clapCount + Number(value) - Number(isClapped)),
  });
