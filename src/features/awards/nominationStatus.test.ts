import { expect, it } from 'vitest';
import { Approver } from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { getNominationStatus } from './nominationStatus';

const { pending, approved, declined, revoked, processing, failed } = ApprovalStatus;
const idle = { isActionable: 0, rollbackStatus: -1, approver: [] };
const ofOther = { ...idle, approver: [new Approver({ id: '7' }), new Approver({ id: '8' })] };
/** The same id in its other spelling. */
const own = { ...idle, approver: [new Approver({ id: '8' }), new Approver({ id: btoa('7') })] };
const actionable = { ...idle, isActionable: 1 };

it.each([
  [pending, actionable, 'take_action', 'action'],
  [pending, ofOther, 'awaiting_others_review', 'note'],
  [approved, { ...own, rollbackStatus: 0 }, 'revoke_requested', 'bad'],
  [approved, own, 'approved_by_you', 'good'],
  [approved, ofOther, 'approved', 'good'],
  [approved, idle, 'approved', 'good'],
  [declined, own, 'declined_by_you', 'bad'],
  [declined, ofOther, 'declined', 'bad'],
  [revoked, own, 'revoked', 'bad'],
  [processing, own, 'processing', 'note'],
  [failed, actionable, 'failed_please_retry', 'note'],
  [failed, idle, 'failed', 'note'],
])('%s: %o reads %s', (approvalStatus, nomination, label, kind) => {
  expect(getNominationStatus({ approvalStatus, ...nomination }, '7')).toEqual({ label, kind });
});
