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
  readonly isCentre?: boolean;
  readonly onCentre: (person: ChartPerson) => void;
}

/** A person in the chart. The card opens their profile, its end brings them into the centre. */
export function PersonCard({ ref, person, isCentre = false, onCentre }: PersonCardProps) {
  const { userId, noOfReportees, userDetail } = person;
  const { userName, designation, profilePic } = userDetail;
  return (
    <div
      ref={ref}
      className={isCentre ? styles.centre : styles.card}
      aria-current={isCentre || undefined}
    >
      <button
        type="button"
        className={styles.person}
        onClick={() => showUserProfile(String(userId), { name: userName, picture: profilePic })}
      >
        <span className={styles.portrait}>
          <AvatarImageView address={profilePic} name={userName} size={40} />
          {noOfReportees > 0 && <span className={styles.count}>{noOfReportees}</span>}
        </span>
        <NameAndDetail name={userName} detail={designation} />
      </button>
      {!isCentre && <ChartButton name={userName} onPress={() => onCentre(person)} />}
    </div>
  );
}
