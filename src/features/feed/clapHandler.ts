import { run } from '#/core/operations/run';
import { clapOnPost } from '#/models/comments/operations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { FeedBloc } from './feedBloc';
import { FeedPostClap } from './feedEvents';

type Claps = Pick<PostDetailsEntity, 'isClapped' | 'clapCount'>;

/**
 * A clap shows at once. The service hears of a post's claps one after the other, and only of the
 * latest wish; what it refuses or doesn't hear of is taken back.
 */
export function clapHandler(bloc: FeedBloc): void {
  /** Whether the user wants to have clapped, for the posts about which the service is being told. */
  const wishes = new Map<string, boolean>();

  function wish(postId: string, isClapped: boolean): void {
    wishes.set(postId, isClapped);
    bloc.changePost(postId, (post) => post.copyWith(clapped(post, isClapped)));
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
      bloc.changePost(postId, (post) => post.copyWith(known));
    }
  }

  bloc.on(FeedPostClap, ({ post, value }) => {
    if (wishes.has(post.postId)) return wish(post.postId, value);
    const clap = () => {
      wish(post.postId, value);
      return tell(post);
    };
    return bloc.runGuarded(clap, { showLoading: false, reportError: false });
  });
}

/** What a clap, or taking it back, makes of a post or comment. */
export function clapped({ isClapped, clapCount }: Claps, value: boolean): Claps {
  const change = Number(value) - Number(isClapped);
  return { isClapped: value, clapCount: Math.max(0, clapCount + change) };
}
