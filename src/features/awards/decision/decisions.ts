import type { NominationDetailsDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';

/** What can be decided on a nomination; an award that was given can be asked back. */
export type DecisionKind = 'approve' | 'reject' | 'revoke';

/** What an approver has to choose: at each level who decides next, at the last the budget that pays. */
export function neededForApproval(
  nomination: NominationDetailsDomain,
): 'approver' | 'budget' | undefined {
  const { currentLevel, totalLevel, approvalStatus } = nomination;
  const level = currentLevel + 1;
  if (level < totalLevel) return 'approver';
  // Where all have agreed and the budget could not pay, another one may.
  return level === totalLevel || approvalStatus === ApprovalStatus.failed ? 'budget' : undefined;
}

/** Points that were given can be asked back, once. */
export const mayRevoke = (nomination: NominationDetailsDomain) =>
  nomination.points !== 0 &&
  nomination.rollbackStatus === -1 &&
  nomination.approvalStatus === ApprovalStatus.approved;

/** Whether there is nothing left to decide, by this user or by another approver who was faster. */
export function isSettled(
  kind: DecisionKind,
  { isActionable = 1, rollbackStatus = -1 }: Partial<NominationDetailsDomain>,
): boolean {
  return kind === 'revoke' ? rollbackStatus !== -1 : isActionable !== 1;
}

/** Whether the user's decision has arrived, by what the service says of the nomination afterwards. */
export function hasArrived(
  kind: DecisionKind,
  before: NominationDetailsDomain,
  now: NominationDetailsDomain,
): boolean {
  if (kind === 'revoke') return isSettled(kind, now);
  if (before.approvalStatus === ApprovalStatus.failed) {
    return now.approvalStatus !== ApprovalStatus.failed;
  }
  const own = now.approverList.find(
    ({ level, approverUserData: [approver] }) =>
      level === before.currentLevel + 1 && approver?.employeeUserId === now.loggedUserId,
  );
  return own?.status === (kind === 'approve' ? 1 : 2);
}
