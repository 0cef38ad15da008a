import { chevronForward, openOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './InfoRow.module.css';

interface InfoRowProps {
  /** A drawing from `ionicons/icons`, or a picture. */
  readonly icon: ReactNode;
  readonly label: string;
  readonly note?: ReactNode;
  /** Stands before the arrow. */
  readonly badge?: ReactNode;
  readonly onPress?: () => void;
  /** It ends something, instead of leading to a page. */
  readonly isDestructive?: boolean;
  /** It leads out of the app. */
  readonly isExternal?: boolean;
  /** Its label and its note keep to one line each. */
  readonly isTruncated?: boolean;
}

/** One line of a card that says something, or leads on from it. */
export function InfoRow(props: InfoRowProps) {
  const { icon, label, note, badge, onPress, isDestructive, isExternal, isTruncated } = props;
  const arrow = isExternal ? openOutline : chevronForward;
  const content = (
    <>
      {typeof icon === 'string' ? <Icon className={styles.icon} icon={icon} /> : icon}
      <span className={isTruncated ? styles.cutWords : styles.words}>
        <bdi className={styles.label}>{label}</bdi>
        {note && <bdi className={styles.note}>{note}</bdi>}
      </span>
      {badge}
      {onPress && !isDestructive && <Icon className={styles.arrow} icon={arrow} flipRtl />}
    </>
  );
  if (!onPress) return <div className={styles.row}>{content}</div>;
  return (
    <button type="button" className={isDestructive ? styles.ending : styles.row} onClick={onPress}>
      {content}
    </button>
  );
}
