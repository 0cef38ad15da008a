import type { ReactNode } from 'react';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './PersonRow.module.css';

interface PersonRowProps {
  readonly picture: string;
  readonly name: string;
  /** What tells people of one name apart: what they do, or their address. */
  readonly detail?: string;
  readonly onPress?: () => void;
  /** Stands before their picture. */
  readonly leading?: ReactNode;
  /** What else there is to say of them, at the end of the row. */
  readonly children?: ReactNode;
}

/** A person in a list. */
export function PersonRow(props: PersonRowProps) {
  const { picture, name, detail = '', onPress, leading, children } = props;
  const content = (
    <>
      {leading}
      <AvatarImageView address={picture} name={name} size={36} />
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
