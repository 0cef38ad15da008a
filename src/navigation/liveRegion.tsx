import { Observable } from '#/core/observable';
import { useObservable } from '#/core/state/useObservable';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import styles from './NavigatorView.module.css';

/** How long a screen reader can still come across it, in milliseconds. */
const CLEAR_AFTER_MS = 20_000;

interface Announcement {
  readonly id: number;
  readonly message: string;
}

const announcement = new Observable<Announcement | undefined>(undefined);
let announcementCount = 0;

/** Has screen readers tell what everybody else sees happen on the page. */
export function announceToScreenReader(key: MessageKey): void {
  announcementCount += 1;
  const next = { id: announcementCount, message: text(key) };
  announcement.set(next);
  setTimeout(() => announcement.value === next && announcement.set(undefined), CLEAR_AFTER_MS);
}

/** Always on the page: what a new region begins with isn't read. */
export function LiveRegion() {
  const current = useObservable(announcement, (current) => current);
  return (
    <div className={styles.unseen} aria-live="polite">
      {/* Equal words are read again only where the element is new. */}
      {current && <p key={current.id}>{current.message}</p>}
    </div>
  );
}
