import type { ReactNode } from 'react';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { DetailText } from '#/views/small/DetailText';
import styles from './PersonLine.module.css';

interface PersonLineProps {
  readonly picture: string;
  readonly name: string;
  readonly email: string;
  /** What there is to say of them, at the end of the line. */
  readonly children: ReactNode;
}

export const PersonLine = ({ picture, name, email, children }: PersonLineProps) => (
  <span className={styles.line}>
    <AvatarImageView address={picture} name={name} />
    <span className={styles.about}>
      <bdi className={styles.name}>{name}</bdi>
      <DetailText className={styles.email}>{email}</DetailText>
    </span>
    <span className={styles.end}>{children}</span>
  </span>
);
