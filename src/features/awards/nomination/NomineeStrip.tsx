import { fullNameOf } from '#/core/format/names';
import { text } from '#/messages/text';
import type { UserDetailsDataModel } from '#/models/people/records';
import { openSheet } from '#/navigation/openSheet';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './NomineeStrip.module.css';
import { NomineesSheet } from './NomineesSheet';
import { nomineesTitle } from './nomineesTitle';

/** How many tiles fit side by side; with as many people or more the last one counts the rest. */
const TILES = 5;

interface NomineeStripProps {
  readonly nominees: readonly UserDetailsDataModel[];
}

/** Who is to get the award. A press shows them all. */
export function NomineeStrip({ nominees }: NomineeStripProps) {
  const shown = nominees.slice(0, TILES - 1);
  const others = nominees.length - shown.length;
  return (
    <button
      type="button"
      className={styles.nominees}
      onClick={() => openSheet(() => <NomineesSheet nominees={nominees} />)}
    >
      <span className={styles.title}>{nomineesTitle(nominees)}</span>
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
