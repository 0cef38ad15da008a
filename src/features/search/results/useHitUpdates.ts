import { useRef } from 'react';
import { useSubscription } from '#/core/state/useSubscription';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { postUpdates } from '#/models/feed/postUpdates';
import type { Hit } from './findHits';

interface HitUpdateHandlers {
  readonly onRemoved: (isGone: (hit: Hit) => boolean) => void;
  /** Something is written otherwise: only the service knows what is found in it now. */
  readonly onEdited: () => unknown;
}

/** Tells what becomes of hits on the pages that they lead to. */
export function useHitUpdates({ onRemoved, onEdited }: HitUpdateHandlers): void {
  const messages = useRef(new Map<string, string>());
  useSubscription(postUpdates, {
    remove: (id) => onRemoved(({ postId }) => postId === id),
    change(id, { message }: { message?: string }) {
      if (message === undefined) return;
      const last = messages.current.get(id);
      messages.current.set(id, message);
      // The first news is only that the post was opened.
      if (last !== undefined && last !== message) void onEdited();
    },
  });
  useSubscription(commentUpdates, {
    remove: (id) => onRemoved(({ commentId }) => commentId === id),
    change(_, patch) {
      if ('message' in patch) void onEdited();
    },
  });
}
