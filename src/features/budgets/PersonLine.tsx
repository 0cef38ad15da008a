import type { ReactNode } from 'react';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameLines } from '#/views/small/NameLines';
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
    <NameLines name={name} detail={email} />
    <span className={styles.end}>{children}</span>
  </span>
);
