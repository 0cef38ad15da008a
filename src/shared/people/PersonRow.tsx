import type { ReactNode } from 'react';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './PersonRow.module.css';

interface PersonRowProps {
  readonly picture: string;
  readonly name: string;
  /** A job title or email address, which distinguishes people with the same name. */
  readonly detail?: string;
  readonly onPress?: () => void;
  readonly leading?: ReactNode;
  /** Shown at the end of the row. */
  readonly children?: ReactNode;
}

export function PersonRow(props: PersonRowProps) {
  const { picture, name, detail = '', onPress, leading, children } = props;
  const content = (
    <>
      {leading}
      <AvatarImageView url={picture} name={name} size={36} />
      <NameAndDetail name={name} detail={detail} />
      {children && <span className={styles.end}>{children}</span>}
    </>
  );
  if (!onPress) return <div className={styles.row}>{content}</div>;
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      {content}
    </button>
  );
}
