/*
 * Maps a nomination to the props of `RecognitionCard`, adds a status chip below the texts, and
 * opens the details page on press. The status also colors the avatars, by way of `statusColors`.
 */
import { fullName } from '#/core/format/fullName';
import { text } from '#/messages/text';
import type { AwardDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { useClock } from '#/views/format/clock';
import { nominationAgeText } from '#/views/format/relativeTime';
import { NominationStatusChip } from '../NominationStatusChip';
import { nominationTitle } from '../nominationTitle';
import styles from './NominationCard.module.css';
import { RecognitionCard } from './RecognitionCard';

export function NominationCard({ nomination }: { readonly nomination: AwardDomain }) {
  const { approvalStatus, dateModified } = nomination;
  const award = nomination.awardDetails.awardDetailsData;
  // The card names the first nominator. If there is none, the text is empty and `RecognitionCard`
  // omits that line.
  const [nominator] = nomination.nominatorDetails.userDetailsData;
  const nominees = nomination.nomineeDetails.userDetailsData.map((nominee) => {
    const { employeeUserId: id, profileImageDp: picture } = nominee;
    return { id, name: fullName(nominee), picture };
  });
  // The age text depends on this as well as on the date, so a nomination that leaves the pending
  // state may get a different wording.
  const isPending = approvalStatus === ApprovalStatus.pending;
  const ageText = useClock(() => nominationAgeText(dateModified, isPending));
  // Passes the title along with the id, so that the page has a heading before its own query has
  // finished.
  const openNomination = () => {
    const title = nominationTitle(nomination);
    const page = AppRouteInfo.awardDetails({ nominationId: nomination.id, title });
    void appNavigator().push(page);
  };
  return (
    <RecognitionCard
      icon={award.icon}
      people={nominees}
      status={statusColors[approvalStatus.name]}
      time={ageText}
      recipientNames={nominees.length === 1 ? nominees[0]?.name : text('team_nomination')}
      reasons={[
        [text('nominated_by'), nominator ? fullName(nominator) : ''],
        [text('for_'), award.name],
      ]}
      message={award.description}
      onPress={openNomination}
    >
      <span className={styles.standing}>
        <NominationStatusChip nomination={nomination} />
      </span>
    </RecognitionCard>
  );
}

/**
 * Reduces six status names to three colors: `processing` looks like `pending`, while `revoked` and
 * `failed` look like `declined`. `as const` keeps the literal types that the `status` prop
 * accepts.
 */
const statusColors = {
  pending: 'pending',
  processing: 'pending',
  approved: 'approved',
  declined: 'declined',
  revoked: 'declined',
  failed: 'declined',
} as const;
