import { expect, it } from 'vitest';
import { Approver } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { getNominationStatus } from './nominationStatus';

const { pending, approved, declined, revoked, processing, failed } = ApprovalStatus;
const idle = { isActionable: 0, rollbackStatus: -1, approver: [] };
const decidedByOther = {
  ...idle,
  approver: [new Approver({ id: '7' }), new Approver({ id: '8' })],
};
/** The backend also sends ids in Base64. */
const decidedByUser = {
  ...idle,
  approver: [new Approver({ id: '8' }), new Approver({ id: btoa('7') })],
};
const actionable = { ...idle, isActionable: 1 };

it.each([
  [pending, actionable, 'take_action', 'action'],
  [pending, decidedByOther, 'awaiting_others_review', 'note'],
  [approved, { ...decidedByUser, rollbackStatus: 0 }, 'revoke_requested', 'bad'],
  [approved, decidedByUser, 'approved_by_you', 'good'],
  [approved, decidedByOther, 'approved', 'good'],
  [approved, idle, 'approved', 'good'],
  [declined, decidedByUser, 'declined_by_you', 'bad'],
  [declined, decidedByOther, 'declined', 'bad'],
  [revoked, decidedByUser, 'revoked', 'bad'],
  [processing, decidedByUser, 'processing', 'note'],
  [failed, actionable, 'failed_please_retry', 'note'],
  [failed, idle, 'failed', 'note'],
])('%s: %o has the status %s', (approvalStatus, nomination, label, kind) => {
  expect(getNominationStatus({ approvalStatus, ...nomination }, '7')).toEqual({ label, kind });
});
