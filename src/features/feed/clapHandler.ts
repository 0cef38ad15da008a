import { run } from '#/core/operations/run';
import { clapOnPost } from '#/models/comments/operations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { FeedBloc } from './feedBloc';
import { FeedPostClap } from './feedEvents';

type Claps = Pick<PostDetailsEntity, 'isClapped' | 'clapCount'>;

/** Whoever claps on a post's own page may have gone back to the list before the service answers. */
const pages = new Set<FeedBloc>();
/** Whether the user wants to have clapped, for the posts about which the service is being told. */
const wishes = new Map<string, boolean>();

/**
 * A clap shows at once. The service hears of a post's claps one after the other, and only of the
 * latest wish; what it refuses or doesn't hear of is taken back.
 */
export function clapHandler(bloc: FeedBloc): void {
  openPages().add(bloc);
  bloc.on(FeedPostClap, (event) =>
    bloc.runGuarded(() => wish(event), { showLoading: false, reportError: false }),
  );
}

async function wish({ post, value }: FeedPostClap): Promise<void> {
  const isBeingTold = wishes.has(post.postId);
  wishes.set(post.postId, value);
  show(post.postId, (shown) => clapped(shown, value));
  if (!isBeingTold) await tell(post);
}

async function tell({ postId, isClapped, clapCount }: PostDetailsEntity): Promise<void> {
  let known: Claps = { isClapped, clapCount };
  try {
    while (wishes.get(postId) !== known.isClapped) {
      const clap = !known.isClapped;
      const reply = await run(clapOnPost, { postId, clap });
      if (reply.success !== 1 || reply.isClapped !== clap) return;
      known = clapped(known, clap);
    }
  } finally {
    wishes.delete(postId);
    show(postId, () => known);
  }
}

function show(postId: string, claps: (shown: Claps) => Claps): void {
  for (const page of openPages()) page.changePost(postId, (post) => post.copyWith(claps(post)));
}

function openPages(): Set<FeedBloc> {
  for (const page of pages) if (page.isClosed) pages.delete(page);
  return pages;
}

/** What a clap, or taking it back, makes of a post or comment. */
export function clapped({ isClapped, clapCount }: Claps, value: boolean): Claps {
  const change = Number(value) - Number(isClapped);
  return { isClapped: value, clapCount: Math.max(0, clapCount + change) };
}
