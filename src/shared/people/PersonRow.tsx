import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameLines } from '#/views/small/NameLines';
import styles from './PersonRow.module.css';

interface PersonRowProps {
  readonly picture: string;
  readonly name: string;
  readonly detail?: string;
  /** As a detail that keeps to one line. */
  readonly email?: string;
  readonly onPress?: () => void;
}

/** Somebody in a sheet of people. */
export function PersonRow({ picture, name, detail, email, onPress }: PersonRowProps) {
  const className = email ? styles.rowWithEmail : styles.row;
  const content = (
    <>
      <AvatarImageView address={picture} name={name} size={36} />
      <NameLines name={name} detail={detail ?? (email || undefined)} />
    </>
  );
  if (!onPress) return <div className={className}>{content}</div>;
  return (
    <button type="button" className={className} onClick={onPress}>
      {content}
    </button>
  );
}
