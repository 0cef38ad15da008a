import { expect, it } from 'vitest';
import {
  NominationApprover,
  NominationDetailsDomain,
  SuggestionCommentsDomain,
} from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { UserDetailsDataModel } from '#/models/people/records';
import { type DecisionKind, hasArrived, mayRevoke, neededForApproval } from './decisions';
import { suggestionsFor } from './suggestions';

const { pending, approved, declined, failed } = ApprovalStatus;

it.each([
  [0, 3, pending, 'approver'],
  [1, 3, pending, 'approver'],
  [2, 3, pending, 'budget'],
  [0, 1, pending, 'budget'],
  [3, 3, failed, 'budget'],
  [3, 3, approved, undefined],
])(
  'after %d of %d levels, %s: an approval names the %s',
  (currentLevel, totalLevel, status, it) => {
    const nomination = { currentLevel, totalLevel, approvalStatus: status };
    expect(neededForApproval(new NominationDetailsDomain(nomination))).toBe(it);
  },
);

it.each([
  ['that was given', {}, true],
  ['that is asked back already', { rollbackStatus: 0 }, false],
  ['without points', { points: 0 }, false],
  ['that waits for its approval', { approvalStatus: pending }, false],
])('an award %s can be asked back: %s', (_, now, may) => {
  const given = { points: 100, rollbackStatus: -1, approvalStatus: approved };
  expect(mayRevoke(new NominationDetailsDomain({ ...given, ...now }))).toBe(may);
});

const step = (level: number, employeeUserId: number, status: number) =>
  new NominationApprover({
    level,
    status,
    approverUserData: [new UserDetailsDataModel({ employeeUserId })],
  });

it.each<[string, DecisionKind, boolean, Partial<NominationDetailsDomain>]>([
  ['my approval is there', 'approve', true, { approverList: [step(1, 7, 1), step(2, 8, 0)] }],
  ['nothing has arrived', 'approve', false, { approverList: [step(1, 7, 0)] }],
  ['I have declined it', 'approve', false, { approverList: [step(1, 7, 2)] }],
  ['another approver was faster', 'approve', false, { approverList: [step(1, 8, 1)] }],
  ['I am next as well', 'approve', true, { approverList: [step(1, 7, 1), step(2, 7, 0)] }],
  ['my refusal is there', 'reject', true, { approverList: [step(1, 7, 2)] }],
  ['it is asked back', 'revoke', true, { rollbackStatus: 0 }],
  ['the award is not asked back', 'revoke', false, { rollbackStatus: -1 }],
])('after a lost answer: %s', (_, kind, isThere, now) => {
  const before = new NominationDetailsDomain({ totalLevel: 3 });
  expect(hasArrived(kind, before, before.copyWith({ ...now, loggedUserId: 7 }))).toBe(isThere);
});

it.each([
  [failed, false],
  [approved, true],
  [declined, true],
])('another budget was tried, and now it is %s', (approvalStatus, isThere) => {
  const before = new NominationDetailsDomain({ approvalStatus: failed });
  expect(hasArrived('approve', before, before.copyWith({ approvalStatus }))).toBe(isThere);
});

it('suggests what fits the decision, with all names in every place', () => {
  const comment = (caseType: string, comment: string, userNamesList: string[] = []) =>
    new SuggestionCommentsDomain({ caseType, comment, userNamesList });
  const comments = [
    comment('decline', 'Not yet.'),
    comment('approve', 'Well done {{name}}, and thanks, {{whoever}}!', ['Ann', '$& Co']),
    comment('approve', 'Well done {{name}}!'),
  ];
  expect(suggestionsFor('approve', comments)).toEqual([
    'Well done Ann, $& Co, and thanks, Ann, $& Co!',
    'Well done {{name}}!',
  ]);
  expect(suggestionsFor('reject', comments)).toEqual(['Not yet.']);
});
