import type { NominationDetailsDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';

/** Approvers approve or reject a nomination. The award can later be revoked. */
export type DecisionKind = 'approve' | 'reject' | 'revoke';

/**
 * Returns what an approver has to select: the next approver, or at the last level the budget that
 * pays.
 */
export function getApprovalChoice(
  nomination: NominationDetailsDomain,
): 'approver' | 'budget' | undefined {
  const { currentLevel, totalLevel, approvalStatus } = nomination;
  const level = currentLevel + 1;
  if (level < totalLevel) return 'approver';
  // If all have approved but the payment failed, another budget can be selected.
  return level === totalLevel || approvalStatus === ApprovalStatus.failed ? 'budget' : undefined;
}

/** Whether a revocation can be requested. That is possible only once. */
export const canRevoke = (nomination: NominationDetailsDomain) =>
  nomination.points !== 0 &&
  nomination.rollbackStatus === -1 &&
  nomination.approvalStatus === ApprovalStatus.approved;

/** Whether the decision was already made, by this user or by another approver. */
export function isAlreadyDecided(
  kind: DecisionKind,
  { isActionable = 1, rollbackStatus = -1 }: Partial<NominationDetailsDomain>,
): boolean {
  return kind === 'revoke' ? rollbackStatus !== -1 : isActionable !== 1;
}

/** Identifies one of the decisions on a nomination. */
export interface Step {
  readonly kind: DecisionKind;
  /** The approval level, starting at 1. */
  readonly level: number;
  /** Whether all have approved, and the payment is retried with another budget. */
  readonly isRetry: boolean;
}

export const currentStep = (kind: DecisionKind, nomination: NominationDetailsDomain): Step => ({
  kind,
  level: nomination.currentLevel + 1,
  isRetry: nomination.approvalStatus === ApprovalStatus.failed,
});

/**
 * Finds out whether the user's decision was applied, according to the current nomination.
 * `superseded` means that another approver was faster, or that the user has decided differently on
 * another device.
 */
export function findDecisionOutcome(
  { kind, level, isRetry }: Step,
  nomination: NominationDetailsDomain,
): 'applied' | 'superseded' | undefined {
  if (kind === 'revoke') return isAlreadyDecided(kind, nomination) ? 'applied' : undefined;
  if (isRetry) return nomination.approvalStatus === ApprovalStatus.failed ? undefined : 'applied';
  const ownStep = nomination.approverList.find(
    (step) =>
      step.level === level && step.approverUserData[0]?.employeeUserId === nomination.loggedUserId,
  );
  if (ownStep?.status === (kind === 'approve' ? 1 : 2)) return 'applied';
  return isAlreadyDecided(kind, nomination) || nomination.currentLevel >= level
    ? 'superseded'
    : undefined;
}
