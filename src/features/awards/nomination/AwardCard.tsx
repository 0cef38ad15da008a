/*
 * Shows the award of a nomination as a row with its points and status, and the nominees below it.
 * Pressing the row opens `AwardSheet`, and the strip of nominees opens a sheet of its own.
 */
import { type NominationDetailsDomain, toListedProgress } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { openSheet } from '#/navigation/openSheet';
import { usePointsName } from '#/views/format/usePointsName';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { InfoRow } from '#/views/small/InfoRow';
import card from '#/views/theme/card.module.css';
import { NominationStatusChip } from '../NominationStatusChip';
import styles from './AwardCard.module.css';
import { AwardSheet } from './AwardSheet';
import { NomineeStrip } from './NomineeStrip';
import { awardPointsText } from './pointsText';

export function AwardCard({ nomination }: { readonly nomination: NominationDetailsDomain }) {
  const { approvalStatus, isActionable, nominationAwardDetails: award } = nomination;
  const nominees = nomination.nomineeDetails.userDetailsData;
  // If the user has to decide, the buttons at the bottom of the page show this instead.
  const needsDecision = isActionable === 1 && approvalStatus === ApprovalStatus.pending;
  // The row and the sheet share this text, so they can't show different points. `usePointsName` is
  // a hook, so this line has to run in every render.
  const points = awardPointsText(nomination, usePointsName());
  // The chip expects the fields of a listed nomination. `toListedProgress` derives them from the
  // details, and is spread last so that its values win over fields of the same name. If there are
  // no nominees, the strip is left out.
  return (
    <section className={card.rows}>
      <InfoRow
        icon={
          <NetworkImageView
            source={award.icon}
            fit="contain"
            width={40}
            height={40}
            className={styles.icon}
          />
        }
        label={award.name}
        note={
          <>
            {points}{' '}
            {!needsDecision && (
              <NominationStatusChip
                nomination={{ ...nomination, ...toListedProgress(nomination) }}
              />
            )}
          </>
        }
        onPress={() => openSheet(() => <AwardSheet nomination={nomination} points={points} />)}
      />
      {nominees.length > 0 && <NomineeStrip nominees={nominees} />}
    </section>
  );
}
