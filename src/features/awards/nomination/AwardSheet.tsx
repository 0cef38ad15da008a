/*
 * Shows the details of an award in a sheet: icon, name, points and description, with a note if the
 * user has to act on the nomination.
 */
import { text } from '#/messages/text';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './AwardSheet.module.css';

interface AwardSheetProps {
  readonly nomination: NominationDetailsDomain;
  /**
   * The finished text from `AwardCard`. If it is empty, the paragraph is omitted.
   */
  readonly points: string;
}

export function AwardSheet({ nomination, points }: AwardSheetProps) {
  // The name and description use `dir="auto"`, so each follows the direction of its own text.
  const { icon, name, description } = nomination.nominationAwardDetails;
  return (
    <div className={styles.award}>
      <NetworkImageView
        source={icon}
        fit="contain"
        width={64}
        height={64}
        className={styles.icon}
      />
      <h2 className={styles.name} dir="auto">
        {name}
      </h2>
      {points && <p className={styles.points}>{points}</p>}
      {nomination.isActionable === 1 && <p className={styles.note}>{text('need_approval')}</p>}
      <p className={styles.description} dir="auto">
        {description}
      </p>
    </div>
  );
}
