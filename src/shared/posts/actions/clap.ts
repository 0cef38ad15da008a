import { run } from '#/core/operations/run';
import { clapOnPost } from '#/models/comments/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';

interface Claps {
  readonly isClapped: boolean;
  readonly clapCount: number;
}

/** Whether the user wants to have clapped, for the posts about which the service is being told. */
const wishes = new Map<string, boolean>();

/**
 * A clap shows at once, wherever the post does. The service hears of a post's claps one after the
 * other, and only of the latest wish; what it refuses or doesn't hear of is taken back.
 */
export async function clap(post: PostDetailsEntity, value: boolean): Promise<void> {
  const { postId } = post;
  const isBeingTold = wishes.has(postId);
  wishes.set(postId, value);
  postUpdates.change(postId, clapped(post, value));
  if (!isBeingTold) await tell(post);
}

async function tell(post: PostDetailsEntity): Promise<void> {
  const { postId } = post;
  let known: Claps = clapped(post, post.isClapped);
  try {
    while (wishes.get(postId) !== known.isClapped) {
      const value = !known.isClapped;
      const { isClapped } = await run(clapOnPost, { postId, clap: value });
      if (isClapped !== value) return;
      known = clapped(known, value);
    }
  } finally {
    wishes.delete(postId);
    postUpdates.change(postId, known);
  }
}

/** What a clap, or taking it back, makes of a post or comment. */
export function clapped({ isClapped, clapCount }: Claps, value: boolean): Claps {
  const change = Number(value) - Number(isClapped);
  return { isClapped: value, clapCount: Math.max(0, clapCount + change) };
}
