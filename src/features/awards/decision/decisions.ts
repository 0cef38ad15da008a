import type { NominationDetailsDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';

/** What can be decided on a nomination; an award that was given can be asked back. */
export type DecisionKind = 'approve' | 'reject' | 'revoke';

/** What an approver has to choose: at each level who decides next, at the last the budget that pays. */
export function isApprovalNeeded(
  nomination: NominationDetailsDomain,
): 'approver' | 'budget' | undefined {
  const { currentLevel, totalLevel, approvalStatus } = nomination;
  const level = currentLevel + 1;
  if (level < totalLevel) return 'approver';
  // Where all have agreed and the budget could not pay, another one may.
  return level === totalLevel || approvalStatus === ApprovalStatus.failed ? 'budget' : undefined;
}

/** Points that were given can be asked back, once. */
export const canRevoke = (nomination: NominationDetailsDomain) =>
  nomination.points !== 0 &&
  nomination.rollbackStatus === -1 &&
  nomination.approvalStatus === ApprovalStatus.approved;

/** Whether there is nothing left to decide, by this user or by another approver who was faster. */
export function isAlreadyDecided(
  kind: DecisionKind,
  { isActionable = 1, rollbackStatus = -1 }: Partial<NominationDetailsDomain>,
): boolean {
  return kind === 'revoke' ? rollbackStatus !== -1 : isActionable !== 1;
}

/** Which of the decisions on a nomination it is. */
export interface Step {
  readonly kind: DecisionKind;
  /** The level that is decided. */
  readonly level: number;
  /** All have agreed already, and the budget could not pay: another one is tried. */
  readonly isRetry: boolean;
}

export const currentStep = (kind: DecisionKind, nomination: NominationDetailsDomain): Step => ({
  kind,
  level: nomination.currentLevel + 1,
  isRetry: nomination.approvalStatus === ApprovalStatus.failed,
});

/**
 * What has become of the user's decision, by what the service says of the nomination afterwards. On another
 * device they, or another approver, may have decided otherwise.
 */
export function findDecisionOutcome(
  { kind, level, isRetry }: Step,
  nomination: NominationDetailsDomain,
): 'made' | 'answered' | undefined {
  if (kind === 'revoke') return isAlreadyDecided(kind, nomination) ? 'made' : undefined;
  if (isRetry) return nomination.approvalStatus === ApprovalStatus.failed ? undefined : 'made';
  const ownStep = nomination.approverList.find(
    (step) =>
      step.level === level && step.approverUserData[0]?.employeeUserId === nomination.loggedUserId,
  );
  if (ownStep?.status === (kind === 'approve' ? 1 : 2)) return 'made';
  return isAlreadyDecided(kind, nomination) || nomination.currentLevel >= level
    ? 'answered'
    : undefined;
}
