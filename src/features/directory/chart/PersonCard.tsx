import type { Ref } from 'react';
import { showUserProfile } from '#/navigation/showUserProfile';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import { ChartButton } from '../ChartButton';
import type { ChartPerson } from './orgChart';
import styles from './PersonCard.module.css';

interface PersonCardProps {
  readonly ref?: Ref<HTMLDivElement>;
  readonly person: ChartPerson;
  readonly isSelected?: boolean;
  readonly onSelect: (person: ChartPerson) => void;
}

/** Clicking the card opens the profile, and its button selects the person in the chart. */
export function PersonCard({ ref, person, isSelected = false, onSelect }: PersonCardProps) {
  const { userId, noOfReportees, userDetail } = person;
  const { userName, designation, profilePic } = userDetail;
  return (
    <div
      ref={ref}
      className={isSelected ? styles.selected : styles.card}
      aria-current={isSelected || undefined}
    >
      <button
        type="button"
        className={styles.person}
        onClick={() => showUserProfile(String(userId), { name: userName, picture: profilePic })}
      >
        <span className={styles.portrait}>
          <AvatarImageView url={profilePic} name={userName} size={40} />
          {noOfReportees > 0 && <span className={styles.count}>{noOfReportees}</span>}
        </span>
        <NameAndDetail name={userName} detail={designation} />
      </button>
      {!isSelected && <ChartButton name={userName} onPress={() => onSelect(person)} />}
    </div>
  );
}
