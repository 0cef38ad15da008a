import { useRef } from 'react';
import { useFollow } from '#/core/state/useFollow';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { postUpdates } from '#/models/feed/postUpdates';
import type { Hit } from './findHits';

interface HitNews {
  readonly onGone: (isGone: (hit: Hit) => boolean) => void;
  /** Something is written otherwise: only the service knows what is found in it now. */
  readonly onRewritten: () => unknown;
}

/** Tells what becomes of hits on the pages that they lead to. */
export function useHitNews({ onGone, onRewritten }: HitNews): void {
  const messages = useRef(new Map<string, string>());
  useFollow(postUpdates, {
    remove: (id) => onGone(({ postId }) => postId === id),
    change(id, { message }: { message?: string }) {
      if (message === undefined) return;
      const last = messages.current.get(id);
      messages.current.set(id, message);
      // The first news is only that the post was opened.
      if (last !== undefined && last !== message) void onRewritten();
    },
  });
  useFollow(commentUpdates, {
    remove: (id) => onGone(({ commentId }) => commentId === id),
    change(_, news) {
      if ('message' in news) void onRewritten();
    },
  });
}
