import { chevronForward, openOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './InfoRow.module.css';

interface InfoRowProps {
  /** An icon from `ionicons/icons`, or an element. */
  readonly icon: ReactNode;
  readonly label: string;
  readonly note?: ReactNode;
  readonly badge?: ReactNode;
  readonly onPress?: () => void;
  /** Whether the action deletes or ends something. Such a row is red and has no arrow. */
  readonly isDestructive?: boolean;
  readonly isExternal?: boolean;
  readonly isTruncated?: boolean;
}

/** A row with an icon and a label. With `onPress`, it is a button. */
export function InfoRow(props: InfoRowProps) {
  const { icon, label, note, badge, onPress, isDestructive, isExternal, isTruncated } = props;
  const arrow = isExternal ? openOutline : chevronForward;
  const content = (
    <>
      {typeof icon === 'string' ? <Icon className={styles.icon} icon={icon} /> : icon}
      <span className={isTruncated ? styles.truncatedText : styles.text}>
        <bdi className={styles.label}>{label}</bdi>
        {note && <bdi className={styles.note}>{note}</bdi>}
      </span>
      {badge}
      {onPress && !isDestructive && <Icon className={styles.arrow} icon={arrow} flipRtl />}
    </>
  );
  if (!onPress) return <div className={styles.row}>{content}</div>;
  return (
    <button
      type="button"
      className={isDestructive ? styles.destructive : styles.row}
      onClick={onPress}
    >
      {content}
    </button>
  );
}
