import { run } from '#/core/operations/run';
import { clapOnPost } from '#/models/comments/operations';
import { refetchPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostDetailsEntity } from '#/models/feed/records';

interface Claps {
  readonly isClapped: boolean;
  readonly clapCount: number;
}

/** Whether the user wants to have clapped, for the posts about which the service is being told. */
const wishes = new Map<string, { isClapped: boolean }>();

/**
 * A clap shows at once, wherever the post does. The service hears of a post's claps one after the
 * other, and only of the latest wish; what it refuses or doesn't hear of is taken back.
 */
export async function clap({ postId, isClapped }: PostDetailsEntity, value: boolean) {
  const known = wishes.get(postId);
  if (known) {
    known.isClapped = value;
    postUpdates.change(postId, clapped(value));
    return;
  }
  const wish = { isClapped: value };
  wishes.set(postId, wish);
  const end = postUpdates.assume(postId, (post) => clapped(wish.isClapped)(post));
  let told = isClapped;
  let isSettled = false;
  try {
    while (told !== wish.isClapped) {
      const wanted = wish.isClapped;
      const answer = await run(clapOnPost, { postId, clap: wanted });
      if (answer.isClapped !== wanted) return;
      told = wanted;
    }
    isSettled = true;
  } finally {
    wishes.delete(postId);
    end();
    if (!isSettled) {
      postUpdates.change(postId, clapped(told));
      refetchPost(postId);
    }
  }
}

/** What a clap, or taking it back, makes of a post or comment. Others clap too, so it counts from what is known. */
export const clapped =
  (value: boolean) =>
  ({ isClapped, clapCount }: Claps): Claps => ({
    isClapped: value,
    clapCount: Math.max(0, clapCount + Number(value) - Number(isClapped)),
  });
