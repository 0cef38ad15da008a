import { fullNameOf } from '#/core/format/names';
import { text } from '#/messages/text';
import type { UserDetailsDataModel } from '#/models/people/records';
import { openSheet } from '#/navigation/openSheet';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PeopleSheet } from '#/shared/people/PeopleSheet';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './NomineeStrip.module.css';

/** How many tiles fit side by side; with as many people or more the last one counts the rest. */
const TILES = 5;

interface NomineeStripProps {
  readonly nominees: readonly UserDetailsDataModel[];
}

/** Who is to get the award. A press shows them all. */
export function NomineeStrip({ nominees }: NomineeStripProps) {
  const shown = nominees.slice(0, TILES - 1);
  const others = nominees.length - shown.length;
  const title = text(nominees.length < 2 ? 'nominee' : 'nominees');
  return (
    <button
      type="button"
      className={styles.nominees}
      onClick={() => openSheet(() => <PeopleSheet people={nominees.map(rowOf)} />, { title })}
    >
      <span className={styles.title}>{title}</span>
      <span className={styles.strip}>
        {shown.map((nominee) => (
          <span key={nominee.employeeUserId} className={styles.tile}>
            <AvatarImageView
              address={nominee.profileImageDp}
              name={fullNameOf(nominee)}
              size={48}
            />
            <bdi className={styles.name}>{fullNameOf(nominee)}</bdi>
          </span>
        ))}
        {others > 0 && (
          <span className={styles.tile}>
            <bdi dir="ltr" className={styles.others}>
              +{others}
            </bdi>
            <span className={styles.name}>{text('more')}</span>
          </span>
        )}
      </span>
    </button>
  );
}

function rowOf(nominee: UserDetailsDataModel) {
  const face = { name: fullNameOf(nominee), picture: nominee.profileImageDp };
  const onPress = () => void showUserProfile(String(nominee.employeeUserId), face);
  return { ...face, detail: nominee.employeeEmail, onPress };
}
