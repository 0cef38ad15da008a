/*
 * Shows a row of avatars with names, and a counter for the nominees that don't fit. The whole row
 * is one button that opens a `PeopleSheet` with all nominees, where each person leads to their
 * profile.
 */
import { fullName } from '#/core/format/fullName';
import { text } from '#/messages/text';
import type { UserDetailsDataModel } from '#/models/people/records';
import { openSheet } from '#/navigation/openSheet';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PeopleSheet } from '#/shared/people/PeopleSheet';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './NomineeStrip.module.css';

/**
 * The number of tiles that fit in the row. With more nominees, the last tile shows the number of
 * hidden ones.
 */
const MAX_VISIBLE_NOMINEES = 5;

interface NomineeStripProps {
  readonly nominees: readonly UserDetailsDataModel[];
}

/** Shows the first nominees, and opens the full list when clicked. */
export function NomineeStrip({ nominees }: NomineeStripProps) {
  // One tile is reserved for the counter. Of 8 nominees, the first 4 are visible and the counter
  // shows +4, and with 3 nominees there is no counter.
  const visibleNominees = nominees.slice(0, MAX_VISIBLE_NOMINEES - 1);
  const hiddenCount = nominees.length - visibleNominees.length;
  const title = text(nominees.length < 2 ? 'nominee' : 'nominees');
  // The sheet gets the full `nominees`, not the visible part. The counter is marked as
  // left-to-right, because the plus sign could otherwise move behind the number in a right-to-left
  // language.
  return (
    <button
      type="button"
      className={styles.nominees}
      onClick={() =>
        openSheet(() => <PeopleSheet people={nominees.map(toPersonRowProps)} />, { title })
      }
    >
      <span className={styles.title}>{title}</span>
      <span className={styles.strip}>
        {visibleNominees.map((nominee) => (
          <span key={nominee.employeeUserId} className={styles.tile}>
            <AvatarImageView url={nominee.profileImageDp} name={fullName(nominee)} size={48} />
            <bdi className={styles.name}>{fullName(nominee)}</bdi>
          </span>
        ))}
        {hiddenCount > 0 && (
          <span className={styles.tile}>
            <bdi dir="ltr" className={styles.others}>
              +{hiddenCount}
            </bdi>
            <span className={styles.name}>{text('more')}</span>
          </span>
        )}
      </span>
    </button>
  );
}

/**
 * Adds the email and the press handler that the tiles in the strip don't have.
 */
function toPersonRowProps(nominee: UserDetailsDataModel) {
  // Used for the row and also handed to the profile, together with the id as a string.
  const person = { name: fullName(nominee), picture: nominee.profileImageDp };
  const onPress = () => void showUserProfile(String(nominee.employeeUserId), person);
  return { ...person, detail: nominee.employeeEmail, onPress };
}
