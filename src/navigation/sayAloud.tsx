import { Observable } from '#/core/observable';
import { useObservable } from '#/core/state/useObservable';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import styles from './NavigatorView.module.css';

/** How long a screen reader can still come across it, in milliseconds. */
const STAY = 20_000;

interface Saying {
  readonly id: number;
  readonly message: string;
}

const said = new Observable<Saying | undefined>(undefined);
let count = 0;

/** Has screen readers tell what everybody else sees happen on the page. */
export function sayAloud(key: MessageKey): void {
  count += 1;
  const saying = { id: count, message: text(key) };
  said.set(saying);
  setTimeout(() => said.value === saying && said.set(undefined), STAY);
}

/** Always on the page: what a new region begins with isn't read. */
export function SaidAloud() {
  const saying = useObservable(said, (current) => current);
  return (
    <div className={styles.unseen} aria-live="polite">
      {/* Equal words are read again only where the element is new. */}
      {saying && <p key={saying.id}>{saying.message}</p>}
    </div>
  );
}
