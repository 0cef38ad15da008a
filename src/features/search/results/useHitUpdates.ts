import { useRef } from 'react';
import { useSubscription } from '#/core/state/useSubscription';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { postUpdates } from '#/models/feed/postUpdates';
import type { Hit } from './findHits';

interface HitUpdateHandlers {
  readonly onRemoved: (isGone: (hit: Hit) => boolean) => void;
  /** Called when a text was edited. Only the backend can check whether it still matches. */
  readonly onEdited: () => unknown;
}

export function useHitUpdates({ onRemoved, onEdited }: HitUpdateHandlers): void {
  const messages = useRef(new Map<string, string>());
  useSubscription(postUpdates, {
    remove: (id) => onRemoved(({ postId }) => postId === id),
    change(id, { message }: { message?: string }) {
      if (message === undefined) return;
      const lastMessage = messages.current.get(id);
      messages.current.set(id, message);
      // The first update of a post only means that the user has opened it.
      if (lastMessage !== undefined && lastMessage !== message) void onEdited();
    },
  });
  useSubscription(commentUpdates, {
    remove: (id) => onRemoved(({ commentId }) => commentId === id),
    change(_, patch) {
      if ('message' in patch) void onEdited();
    },
  });
}
