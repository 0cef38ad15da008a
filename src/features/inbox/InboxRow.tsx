import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import styles from './InboxRow.module.css';

interface InboxRowProps {
  /** Who it comes from, as a `BadgedAvatar`. */
  readonly picture: ReactNode;
  /** A sentence in the language of the app, or a name. Words of somebody else stand in a `bdi`. */
  readonly title: ReactNode;
  readonly time?: string;
  readonly isUnread?: boolean;
  readonly onOpen: () => void;
  readonly children?: ReactNode;
  /** What can be done about it. */
  readonly foot?: ReactNode;
}

/** One entry of the inbox. All of it opens what it speaks of, but for the buttons among its words. */
export function InboxRow(props: InboxRowProps) {
  const { picture, title, time, isUnread, onOpen, children, foot } = props;
  return (
    <div className={styles.row}>
      {picture}
      <div className={styles.about}>
        <div className={styles.heading}>
          <button type="button" className={styles.title} onClick={onOpen}>
            <span>{title}</span>
          </button>
          {time && <bdi className={styles.time}>{time}</bdi>}
        </div>
        <div className={styles.line}>
          <div className={styles.words}>{children}</div>
          {isUnread && <span role="img" className={styles.dot} aria-label={text('unread')} />}
        </div>
        {foot}
      </div>
    </div>
  );
}
