import { Observable } from '#/core/observable';
import { useObservable } from '#/core/state/useObservable';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import styles from './NavigatorView.module.css';

/** Milliseconds for which screen readers can still find the text on the page. */
const CLEAR_AFTER_MS = 20_000;

interface Announcement {
  readonly id: number;
  readonly message: string;
}

const announcement = new Observable<Announcement | undefined>(undefined);
let announcementCount = 0;

/** Announces a change that other users can see on the page. */
export function announceToScreenReader(key: MessageKey): void {
  announcementCount += 1;
  const newAnnouncement = { id: announcementCount, message: text(key) };
  announcement.set(newAnnouncement);
  setTimeout(
    () => announcement.value === newAnnouncement && announcement.set(undefined),
    CLEAR_AFTER_MS,
  );
}

/** Always mounted. Initial live region text isn't announced. */
export function LiveRegion() {
  const currentAnnouncement = useObservable(announcement, (value) => value);
  return (
    <div className={styles.visuallyHidden} aria-live="polite">
      {/* The key creates a new element. Otherwise, equal texts aren't announced twice. */}
      {currentAnnouncement && <p key={currentAnnouncement.id}>{currentAnnouncement.message}</p>}
    </div>
  );
}
