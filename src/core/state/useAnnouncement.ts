import { useEffect, useEffectEvent } from 'react';
import type { Announcements } from './announcements';

/**
 * Acts on what a holder announces: a toast, a closing page, a removed entry. Each announcement is acted
 * on once, whatever the state says and however often the view renders.
 *
 *     useAnnouncement(bloc, GroupJoined, ({ groupId }) => navigator.pop(groupId));
 */
export function useAnnouncement<E extends object>(
  { announcements }: { readonly announcements: Announcements },
  type: new (...given: never[]) => E,
  act: (announcement: E) => void,
): void {
  const onAnnouncement = useEffectEvent((announcement: object) => {
    if (announcement instanceof type) act(announcement);
  });
  useEffect(() => announcements.listen((one) => onAnnouncement(one)), [announcements]);
}
