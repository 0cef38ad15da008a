import {
  ApproverNetwork,
  AwardDataNetwork,
  NominationApproverNetwork,
  NominationRecordData,
  NominatorDetailsNetwork,
  NomineeDetailsNetwork,
  PrivacySettingsData,
} from '#/models/awards/replies';
import { fill } from '../api/answer';
import type { Context } from '../api/operation';
import { employeeFields, userDetailsOf } from '../api/people';
import {
  changedAt,
  decisionOn,
  levelsPassed,
  type Nomination,
  openStep,
  type Step,
} from '../company/awards/nomination';
import { groups } from '../company/groups/groups';
import { people } from '../company/people/people';
import { attachmentOf } from './posts';

const codes = { pending: 0, approved: 1, declined: 2, revoked: 3, failed: 5 };

/** Returns a nomination for the list of nominations. */
export function nominationEntry(nomination: Nomination, context: Context): AwardDataNetwork {
  const { award, steps } = nomination;
  const decided = steps.findLast((step) => step.decision !== 'pending');
  return fill(AwardDataNetwork, {
    ...whereItStands(nomination, context),
    approver: steps.map((step, index) => levelEntry(step, index + 1, context)),
    awardDetails: {
      success: 1,
      status: 1,
      approver: {
        awardKindId: 1,
        awardType: 1,
        name: award.name,
        description: award.description,
        icon: context.media(award.icon),
        points: award.points,
        selfNomination: 0,
        status: 1,
        totalLevel: award.levels,
      },
    },
    awardVersion: '1',
    dateModified: changedAt(nomination).toISOString(),
    lastApprover: decided && String(decided.approverId),
    nominatorDetails: nominatorOf(nomination, context),
    nominatorId: nomination.nominatorId,
    nomineeDetails: nomineesOf(nomination, context),
    nomineeId: nomination.nomineeIds,
  });
}

export function nominationRecord(nomination: Nomination, context: Context): NominationRecordData {
  const { award, attachments, steps } = nomination;
  return fill(NominationRecordData, {
    ...whereItStands(nomination, context),
    groupId: groups(context.company).everyone.id,
    status: String(codes[decisionOn(nomination)]),
    attachments: attachments.map((each) => attachmentOf(each, context)),
    nominatorDetailsNetwork: nominatorOf(nomination, context),
    nomineeDetailsNetwork: nomineesOf(nomination, context),
    approverNetwork: steps.map((step, index) => levelRecord(step, index + 1, context)),
    approverConditions: {
      success: 1,
      approverConditionsData: {
        awardKindId: 1,
        awardType: 1,
        points: award.points,
        individualShare: 1,
        icon: context.media(award.icon),
        description: award.description,
        name: award.name,
        awardPoints: { type: 'fixed', value: String(award.points) },
      },
    },
    allowCancelNomination: false,
    individualShare: 1,
    awardKindId: 1,
    points: award.points,
    isUndoDecline: 0,
    privacySettings: everybodySees,
    isPrivateAward: 0,
  });
}

const everybodySees = fill(PrivacySettingsData, {
  restrictionControl: '0',
  restrictionsData: {
    feedPost: '1',
    notification: '1',
    profile: '1',
    nominationFieldData: {
      nominatorInfo: '1',
      citation: '1',
      awardInfo: '1',
    },
  },
});

/** Returns the fields that a nomination has both in the list and in its details. */
const whereItStands = (nomination: Nomination, { user }: Context) => ({
  id: nomination.id,
  awardId: nomination.award.id,
  awardType: 1,
  citationMessage: nomination.citation,
  dateCreated: nomination.createdAt.toISOString(),
  approvalStatus: codes[decisionOn(nomination)],
  currentLevel: levelsPassed(nomination),
  totalLevel: nomination.award.levels,
  isActionable: openStep(nomination)?.approverId === user.id ? 1 : 0,
  // 0 means that a request to revoke the award is pending.
  rollbackStatus: nomination.rollback ? 0 : -1,
});

const nominatorOf = ({ nominatorId }: Nomination, context: Context) =>
  new NominatorDetailsNetwork({ success: 1, userDetailsData: detailsOf([nominatorId], context) });

const nomineesOf = ({ nomineeIds }: Nomination, context: Context) =>
  new NomineeDetailsNetwork({ success: 1, userDetailsData: detailsOf(nomineeIds, context) });

const detailsOf = (ids: readonly number[], context: Context) =>
  ids.map((id) => userDetailsOf(people(context.company).get(id), context));

/** Levels have strings in the list, but integers in the details. */
function levelEntry(step: Step, level: number, context: Context): ApproverNetwork {
  const approver = people(context.company).get(step.approverId);
  return fill(ApproverNetwork, {
    id: String(approver.id),
    approver: [employeeFields(approver, context)],
    ...datesOf(step),
    level: String(level),
    message: step.message,
    status: String(codes[step.decision]),
  });
}

const levelRecord = (step: Step, level: number, context: Context) =>
  fill(NominationApproverNetwork, {
    id: step.approverId,
    ...datesOf(step),
    message: step.message,
    level,
    status: codes[step.decision],
    approverUsersDataNetwork: {
      success: 1,
      approverUsersList: detailsOf([step.approverId], context),
    },
  });

const datesOf = ({ reachedAt, decidedAt }: Step) => ({
  dateCreated: reachedAt.toISOString(),
  dateModified: decidedAt?.toISOString(),
});
