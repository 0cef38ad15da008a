import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { textDirection } from '#/views/format/direction';
import styles from './InboxRow.module.css';

interface InboxRowProps {
  readonly picture: ReactNode;
  /** A name, or a text by the backend or a colleague in any language. */
  readonly title: string;
  readonly time?: string;
  readonly isUnread?: boolean;
  readonly onOpen: () => void;
  /** The id of an element that describes what opens, if the title doesn't. */
  readonly describedBy?: string;
  readonly children?: ReactNode;
  readonly footer?: ReactNode;
}

/** An entry of the inbox. The whole row opens it, except for the buttons inside. */
export function InboxRow(props: InboxRowProps) {
  const { picture, title, time, isUnread, onOpen, describedBy, children, footer } = props;
  return (
    <div className={styles.row}>
      {picture}
      <div className={styles.content}>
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
