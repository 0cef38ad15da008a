import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { textDirection } from '#/views/format/direction';
import styles from './InboxRow.module.css';

interface InboxRowProps {
  /** Who it comes from, as a `BadgedAvatar`. */
  readonly picture: ReactNode;
  /** A name, or a sentence of the backend or a colleague, in whatever language. */
  readonly title: string;
  readonly time?: string;
  readonly isUnread?: boolean;
  readonly onOpen: () => void;
  /** The id of the words that say what opens, where the title doesn't. */
  readonly describedBy?: string;
  readonly children?: ReactNode;
  /** What can be done about it. */
  readonly footer?: ReactNode;
}

/** One entry of the inbox. All of it opens what it speaks of, but for the buttons among its words. */
export function InboxRow(props: InboxRowProps) {
  const { picture, title, time, isUnread, onOpen, describedBy, children, footer } = props;
  return (
    <div className={styles.row}>
      {picture}
      <div className={styles.about}>
        <div className={styles.heading}>
          <button
            type="button"
            className={styles.title}
            aria-describedby={describedBy}
            onClick={onOpen}
          >
            <bdi dir={textDirection(title)}>{title}</bdi>
            {isUnread && <span role="img" className={styles.dot} aria-label={text('unread')} />}
          </button>
          {time && <bdi className={styles.time}>{time}</bdi>}
        </div>
        {children && <div className={isUnread ? styles.besideDot : undefined}>{children}</div>}
        {footer}
      </div>
    </div>
  );
}
