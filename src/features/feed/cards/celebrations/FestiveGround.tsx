import { text } from '#/messages/text';
import { AnniversaryMedal } from '#/views/art/AnniversaryMedal';
import { BirthdayCake } from '#/views/art/BirthdayCake';
import { NameBadge } from '#/views/art/NameBadge';
import styles from './FestiveGround.module.css';
import { occasionTitle } from './occasions';

interface FestiveGroundProps {
  readonly postType: string;
  /** Nobody stands before it. */
  readonly isAlone: boolean;
}

/** Stands behind the people until the picture of the day is here, or for good without one. */
export function FestiveGround({ postType, isAlone }: FestiveGroundProps) {
  return (
    <div className={isAlone ? styles.lonelyGround : styles.ground}>
      {postType === 'today_birthday' && <BirthdayCake />}
      {postType === 'today_work_anniversary' && <AnniversaryMedal />}
      {postType === 'new_joinee_v2' && <NameBadge />}
      <p className={styles.title}>{text(occasionTitle(postType))}</p>
    </div>
  );
}
