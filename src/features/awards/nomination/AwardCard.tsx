import { chevronForward } from 'ionicons/icons';
import { asListed, type NominationDetailsDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { openSheet } from '#/navigation/openSheet';
import { Icon } from '#/views/art/Icon';
import { usePointsName } from '#/views/format/usePointsName';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { StandingChip } from '../StandingChip';
import styles from './AwardCard.module.css';
import { AwardSheet } from './AwardSheet';
import { NomineeStrip } from './NomineeStrip';
import { pointsTextOf } from './pointsText';

/** What the nomination is about, and for whom. */
export function AwardCard({ nomination }: { readonly nomination: NominationDetailsDomain }) {
  const {
    approvalStatus,
    isActionable,
    nominationAwardDetails: award,
    nomineeDetails,
  } = nomination;
  // What waits for the user says so at the foot of the page.
  const isAwaited = isActionable === 1 && approvalStatus === ApprovalStatus.pending;
  const points = pointsTextOf(nomination, usePointsName());
  return (
    <section className={styles.card}>
      <button
        type="button"
        className={styles.award}
        onClick={() => openSheet(() => <AwardSheet nomination={nomination} points={points} />)}
      >
        <NetworkImageView
          source={award.icon}
          fit="contain"
          width={40}
          height={40}
          className={styles.sign}
        />
        <span className={styles.about}>
          <bdi className={styles.name}>{award.name}</bdi>
          {points && <span className={styles.points}>{points}</span>}
          {!isAwaited && (
            <span className={styles.standing}>
              <StandingChip nomination={{ ...nomination, ...asListed(nomination) }} />
            </span>
          )}
        </span>
        <Icon icon={chevronForward} flipRtl className={styles.more} />
      </button>
      {nomineeDetails.userDetailsData.length > 0 && (
        <NomineeStrip nominees={nomineeDetails.userDetailsData} />
      )}
    </section>
  );
}
