import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameLines } from '#/views/small/NameLines';
import styles from './PersonRow.module.css';

interface PersonRowProps {
  readonly picture: string;
  readonly name: string;
  /** What tells people of one name apart: what they do, or their address. */
  readonly detail?: string;
  readonly onPress?: () => void;
}

/** A person in a list within a sheet. */
export function PersonRow({ picture, name, detail = '', onPress }: PersonRowProps) {
  const content = (
    <>
      <AvatarImageView address={picture} name={name} size={36} />
      <NameLines name={name} detail={detail} />
    </>
  );
  if (!onPress) return <div className={styles.row}>{content}</div>;
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      {content}
    </button>
  );
}
