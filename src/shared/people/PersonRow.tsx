import { AvatarImageView } from '#/views/media/AvatarImageView';
import { DetailText } from '#/views/small/DetailText';
import styles from './PersonRow.module.css';

interface PersonRowProps {
  readonly picture: string;
  readonly name: string;
  readonly designation?: string;
  readonly email?: string;
  readonly onPress?: () => void;
}

/** Somebody in a sheet of people. */
export function PersonRow({ picture, name, designation, email, onPress }: PersonRowProps) {
  const content = (
    <>
      <AvatarImageView address={picture} name={name} size={36} />
      <span className={styles.about}>
        <bdi className={styles.name}>{name}</bdi>
        {designation !== undefined && (
          <DetailText className={styles.designation}>{designation}</DetailText>
        )}
        {email && <DetailText className={styles.email}>{email}</DetailText>}
      </span>
    </>
  );
  if (!onPress) return <div className={styles.row}>{content}</div>;
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      {content}
    </button>
  );
}
