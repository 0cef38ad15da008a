/*
 * Turns a nomination for an award into the two shapes that the app reads: a short entry for the
 * list and a longer record for the details. Both start from the same helper for the decision, the
 * current level and the actionable flag, so these agree wherever a nomination is shown. The
 * approval steps become levels, numbered from 1 in the order of the array. People are stored as
 * IDs in a nomination, and are looked up in the company of the context when the reply is built.
 */
import {
  ApproverNetwork,
  AwardDataNetwork,
  NominationApproverNetwork,
  NominationRecordData,
  NominatorDetailsNetwork,
  NomineeDetailsNetwork,
  PrivacySettingsData,
} from '#/models/awards/replies';
import { createRecord } from '../api/create-reply';
import type { OperationContext } from '../api/operation';
import { employeeFields, userDetailsOf } from '../api/people';
import {
  countApprovedLevels,
  getDecision,
  getOpenStep,
  lastChangeDate,
  type Nomination,
  type Step,
} from '../company/awards/nomination';
import { groups } from '../company/groups/groups';
import { people } from '../company/people/people';
import { toAttachment } from './posts';

/**
 * The same numbers stand for the decision on a whole nomination and on a single step. The lookups
 * below have no fallback, so a new decision needs an entry here before a nomination can have it.
 */
const codes = { pending: 0, approved: 1, declined: 2, revoked: 3, failed: 5 };

/** Returns a nomination for the list of nominations. */
export function toNominationEntry(
  nomination: Nomination,
  context: OperationContext,
): AwardDataNetwork {
  const { award, steps } = nomination;
  // Searches from the end, so that the highest decided level wins. With the decisions approved,
  // approved, pending it is the second step. While all steps are pending there is none, and
  // lastApprover stays undefined.
  const decidedStep = steps.findLast((step) => step.decision !== 'pending');
  return createRecord(AwardDataNetwork, {
    ...nominationProgress(nomination, context),
    approver: steps.map((step, index) => toLevelEntry(step, index + 1, context)),
    awardDetails: {
      success: 1,
      status: 1,
      approver: {
        awardKindId: 1,
        awardType: 1,
        name: award.name,
        description: award.description,
        icon: context.mediaUrl(award.icon),
        points: award.points,
        selfNomination: 0,
        status: 1,
        totalLevel: award.levels,
      },
    },
    awardVersion: '1',
    dateModified: lastChangeDate(nomination).toISOString(),
    lastApprover: decidedStep && String(decidedStep.approverId),
    nominatorDetails: toNominator(nomination, context),
    nominatorId: nomination.nominatorId,
    nomineeDetails: toNominees(nomination, context),
    nomineeId: nomination.nomineeIds,
  });
}

/**
 * The decision goes out twice: as a number in approvalStatus, which comes from the shared fields,
 * and as text in status. The points are repeated in the same way, as a number and as the text of
 * awardPoints. The group is that of the whole company, whatever the nomination is.
 */
export function toNominationRecord(
  nomination: Nomination,
  context: OperationContext,
): NominationRecordData {
  const { award, attachments, steps } = nomination;
  return createRecord(NominationRecordData, {
    ...nominationProgress(nomination, context),
    groupId: groups(context.company).companyGroup.id,
    status: String(codes[getDecision(nomination)]),
    attachments: attachments.map((attachment) => toAttachment(attachment, context)),
    nominatorDetailsNetwork: toNominator(nomination, context),
    nomineeDetailsNetwork: toNominees(nomination, context),
    approverNetwork: steps.map((step, index) => toLevelRecord(step, index + 1, context)),
    approverConditions: {
      success: 1,
      approverConditionsData: {
        awardKindId: 1,
        awardType: 1,
        points: award.points,
        individualShare: 1,
        icon: context.mediaUrl(award.icon),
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
    privacySettings: publicPrivacySettings,
    isPrivateAward: 0,
  });
}

/**
 * Built once when the module loads, and passed to the record of every nomination. Don't change it
 * for a single nomination; create a separate record for that.
 */
const publicPrivacySettings = createRecord(PrivacySettingsData, {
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
const nominationProgress = (nomination: Nomination, { user }: OperationContext) => ({
  id: nomination.id,
  awardId: nomination.award.id,
  awardType: 1,
  citationMessage: nomination.citation,
  dateCreated: nomination.createdAt.toISOString(),
  approvalStatus: codes[getDecision(nomination)],
  currentLevel: countApprovedLevels(nomination),
  totalLevel: nomination.award.levels,
  isActionable: getOpenStep(nomination)?.approverId === user.id ? 1 : 0,
  // 0 means that a request to revoke the award is pending.
  rollbackStatus: nomination.rollback ? 0 : -1,
});

/**
 * The model expects a list of users even for the one nominator, so the ID is wrapped in an array.
 */
const toNominator = ({ nominatorId }: Nomination, context: OperationContext) =>
  new NominatorDetailsNetwork({
    success: 1,
    userDetailsData: toUserDetails([nominatorId], context),
  });

const toNominees = ({ nomineeIds }: Nomination, context: OperationContext) =>
  new NomineeDetailsNetwork({ success: 1, userDetailsData: toUserDetails(nomineeIds, context) });

/**
 * Keeps the order and the length of the IDs, since nobody is filtered out.
 */
const toUserDetails = (ids: readonly number[], context: OperationContext) =>
  ids.map((id) => userDetailsOf(people(context.company).get(id), context));

/** Levels have strings in the list, but integers in the details. */
function toLevelEntry(step: Step, level: number, context: OperationContext): ApproverNetwork {
  const approver = people(context.company).get(step.approverId);
  return createRecord(ApproverNetwork, {
    id: String(approver.id),
    approver: [employeeFields(approver, context)],
    ...stepDates(step),
    level: String(level),
    message: step.message,
    status: String(codes[step.decision]),
  });
}

/**
 * The counterpart of toLevelEntry for the details. An approved second step of the approver 12 has
 * the values 12, 2 and 1 here, and '12', '2' and '1' in the list. The approver is given as a list
 * with one user.
 */
const toLevelRecord = (step: Step, level: number, context: OperationContext) =>
  createRecord(NominationApproverNetwork, {
    id: step.approverId,
    ...stepDates(step),
    message: step.message,
    level,
    status: codes[step.decision],
    approverUsersDataNetwork: {
      success: 1,
      approverUsersList: toUserDetails([step.approverId], context),
    },
  });

/**
 * Here dateCreated is the time at which the nomination reached this step, not the time at which it
 * was made. A step without a decision has no dateModified.
 */
const stepDates = ({ reachedAt, decidedAt }: Step) => ({
  dateCreated: reachedAt.toISOString(),
  dateModified: decidedAt?.toISOString(),
});
