import { fullNameOf } from '#/core/format/names';
import { text } from '#/messages/text';
import type { AwardDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { nominationRelativeTime } from '#/views/format/ages';
import { useClock } from '#/views/format/clock';
import { nominationTitleOf } from '../nominationTitle';
import { StandingChip } from '../StandingChip';
import styles from './NominationCard.module.css';
import { RecognitionCard } from './RecognitionCard';

/** One nomination of the list. A press opens its own page. */
export function NominationCard({ nomination }: { readonly nomination: AwardDomain }) {
  const { approvalStatus, dateModified } = nomination;
  const award = nomination.awardDetails.awardDetailsData;
  const [nominator] = nomination.nominatorDetails.userDetailsData;
  const nominees = nomination.nomineeDetails.userDetailsData.map((nominee) => {
    const { employeeUserId: id, profileImageDp: picture } = nominee;
    return { id, name: fullNameOf(nominee), picture };
  });
  const isPending = approvalStatus === ApprovalStatus.pending;
  const age = useClock(() => nominationRelativeTime(dateModified, isPending));
  const open = () => {
    const title = nominationTitleOf(nomination);
    const page = AppRouteInfo.awardDetails({ nominationId: nomination.id, title });
    void appNavigator().push(page);
  };
  return (
    <RecognitionCard
      sign={award.icon}
      people={nominees}
      status={rings[approvalStatus.name]}
      time={age}
      names={nominees.length === 1 ? nominees[0]?.name : text('team_nomination')}
      reasons={[
        [text('nominated_by'), nominator ? fullNameOf(nominator) : ''],
        [text('for_'), award.name],
      ]}
      message={award.description}
      onPress={open}
    >
      <span className={styles.standing}>
        <StandingChip nomination={nomination} />
      </span>
    </RecognitionCard>
  );
}

const rings = {
  pending: 'pending',
  processing: 'pending',
  approved: 'approved',
  declined: 'declined',
  revoked: 'declined',
  failed: 'declined',
} as const;
