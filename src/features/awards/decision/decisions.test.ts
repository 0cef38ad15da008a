import { expect, it } from 'vitest';
import {
  NominationApprover,
  NominationDetailsDomain,
  SuggestionCommentsDomain,
} from '#/models/awards/records';
import { ApprovalStatus } from '#/models/enumerations';
import { UserDetailsDataModel } from '#/models/people/records';
import {
  canRevoke,
  currentStep,
  type DecisionKind,
  findDecisionOutcome,
  isApprovalNeeded,
} from './decisions';
import { loadSuggestions } from './suggestions';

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
    expect(isApprovalNeeded(new NominationDetailsDomain(nomination))).toBe(it);
  },
);

it.each([
  ['that was given', {}, true],
  ['that is asked back already', { rollbackStatus: 0 }, false],
  ['without points', { points: 0 }, false],
  ['that waits for its approval', { approvalStatus: pending }, false],
])('an award %s can be asked back: %s', (_, now, may) => {
  const input = { points: 100, rollbackStatus: -1, approvalStatus: approved };
  expect(canRevoke(new NominationDetailsDomain({ ...input, ...now }))).toBe(may);
});

const step = (level: number, employeeUserId: number, status: number) =>
  new NominationApprover({
    level,
    status,
    approverUserData: [new UserDetailsDataModel({ employeeUserId })],
  });

const mine = (status: number) => ({ approverList: [step(1, 7, status)] });
const decided = { isActionable: 0, currentLevel: 1 };

it.each<[string, DecisionKind, string | undefined, Partial<NominationDetailsDomain>]>([
  ['my approval is there', 'approve', 'made', { approverList: [step(1, 7, 1), step(2, 8, 0)] }],
  ['nothing has arrived', 'approve', undefined, mine(0)],
  ['I have declined it elsewhere', 'approve', 'answered', { ...mine(2), isActionable: 0 }],
  [
    'another approver was faster',
    'approve',
    'answered',
    { ...decided, approverList: [step(1, 8, 1)] },
  ],
  [
    'another was faster, and I am next',
    'approve',
    'answered',
    { currentLevel: 1, approverList: [step(1, 8, 1), step(2, 7, 0)] },
  ],
  ['I am next as well', 'approve', 'made', { approverList: [step(1, 7, 1), step(2, 7, 0)] }],
  ['my refusal is there', 'reject', 'made', mine(2)],
  ['it is asked back', 'revoke', 'made', { rollbackStatus: 0 }],
  ['the award is not asked back', 'revoke', undefined, { rollbackStatus: -1 }],
])('after a lost answer: %s', (_, kind, outcome, now) => {
  const before = new NominationDetailsDomain({ totalLevel: 3, isActionable: 1 });
  const after = before.copyWith({ ...now, loggedUserId: 7 });
  expect(findDecisionOutcome(currentStep(kind, before), after)).toBe(outcome);
});

it.each([
  [failed, undefined],
  [approved, 'made'],
  [declined, 'made'],
])('another budget was tried, and now it is %s', (approvalStatus, outcome) => {
  const before = new NominationDetailsDomain({ approvalStatus: failed });
  expect(
    findDecisionOutcome(currentStep('approve', before), before.copyWith({ approvalStatus })),
  ).toBe(outcome);
});

it('suggests what fits the decision, with all names in every place', () => {
  const comment = (caseType: string, comment: string, userNamesList: string[] = []) =>
    new SuggestionCommentsDomain({ caseType, comment, userNamesList });
  const comments = [
    comment('decline', 'Not yet.'),
    comment('approve', 'Well done {{name}}, and thanks, {{whoever}}!', ['Ann', '$& Co']),
    comment('approve', 'Well done {{name}}!'),
  ];
  expect(loadSuggestions('approve', comments)).toEqual([
    'Well done Ann, $& Co, and thanks, Ann, $& Co!',
    'Well done {{name}}!',
  ]);
  expect(loadSuggestions('reject', comments)).toEqual(['Not yet.']);
});
