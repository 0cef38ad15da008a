import { decodeUserId } from '#/core/format/userIds';
import type { MessageKey } from '#/messages/messageTable';
import type { AwardDomain } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';

interface NominationStatus {
  readonly label: MessageKey;
  /** `action`: the user has to act. `note`: neutral information. */
  readonly kind: 'action' | 'note' | 'good' | 'bad';
}

type Nomination = Pick<
  AwardDomain,
  'approvalStatus' | 'isActionable' | 'rollbackStatus' | 'approver'
>;

export function getNominationStatus(nomination: Nomination, userId: string): NominationStatus {
  const mayAct = nomination.isActionable === 1;
  const lastApprover = nomination.approver.at(-1);
  const isOwn =
    lastApprover !== undefined && decodeUserId(lastApprover.id) === decodeUserId(userId);
  switch (nomination.approvalStatus) {
    case ApprovalStatus.pending:
      return mayAct
        ? { label: 'take_action', kind: 'action' }
        : { label: 'awaiting_others_review', kind: 'note' };
    case ApprovalStatus.approved:
      if (isRevokeRequested(nomination)) return { label: 'revoke_requested', kind: 'bad' };
      return { label: isOwn ? 'approved_by_you' : 'approved', kind: 'good' };
    case ApprovalStatus.declined:
      return { label: isOwn ? 'declined_by_you' : 'declined', kind: 'bad' };
    case ApprovalStatus.revoked:
      return { label: 'revoked', kind: 'bad' };
    case ApprovalStatus.failed:
      return { label: mayAct ? 'failed_please_retry' : 'failed', kind: 'note' };
    default:
      return { label: 'processing', kind: 'note' };
  }
}

/** Whether the revocation of the award is requested. -1 means that it isn't. */
const isRevokeRequested = ({ rollbackStatus }: Pick<AwardDomain, 'rollbackStatus'>) =>
  rollbackStatus === 0;
