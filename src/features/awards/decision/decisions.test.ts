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
  getApprovalChoice,
} from './decisions';
import { getSuggestions } from './suggestions';

const { pending, approved, declined, failed } = ApprovalStatus;

it.each([
  [0, 3, pending, 'approver'],
  [1, 3, pending, 'approver'],
  [2, 3, pending, 'budget'],
  [0, 1, pending, 'budget'],
  [3, 3, failed, 'budget'],
  [3, 3, approved, undefined],
])(
  'with %d of %d levels approved and the status %s, the approver selects the %s',
  (currentLevel, totalLevel, status, choice) => {
    const nomination = { currentLevel, totalLevel, approvalStatus: status };
    expect(getApprovalChoice(new NominationDetailsDomain(nomination))).toBe(choice);
  },
);

it.each([
  ['that was approved', {}, true],
  ['whose revocation is requested', { rollbackStatus: 0 }, false],
  ['without points', { points: 0 }, false],
  ['that is pending', { approvalStatus: pending }, false],
])('an award %s can be revoked: %s', (_, now, expected) => {
  const input = { points: 100, rollbackStatus: -1, approvalStatus: approved };
  expect(canRevoke(new NominationDetailsDomain({ ...input, ...now }))).toBe(expected);
});

const step = (level: number, employeeUserId: number, status: number) =>
  new NominationApprover({
    level,
    status,
    approverUserData: [new UserDetailsDataModel({ employeeUserId })],
  });

const mine = (status: number) => ({ approverList: [step(1, 7, status)] });
const decidedStep = { isActionable: 0, currentLevel: 1 };

it.each<[string, DecisionKind, string | undefined, Partial<NominationDetailsDomain>]>([
  [
    'the user has approved it',
    'approve',
    'applied',
    { approverList: [step(1, 7, 1), step(2, 8, 0)] },
  ],
  ['no decision has arrived', 'approve', undefined, mine(0)],
  [
    'the user has declined it on another device',
    'approve',
    'superseded',
    { ...mine(2), isActionable: 0 },
  ],
  [
    'another approver was faster',
    'approve',
    'superseded',
    { ...decidedStep, approverList: [step(1, 8, 1)] },
  ],
  [
    'another approver was faster and the user decides next',
    'approve',
    'superseded',
    { currentLevel: 1, approverList: [step(1, 8, 1), step(2, 7, 0)] },
  ],
  [
    'the user has approved it and also decides next',
    'approve',
    'applied',
    { approverList: [step(1, 7, 1), step(2, 7, 0)] },
  ],
  ['the user has declined it', 'reject', 'applied', mine(2)],
  ['the revocation is requested', 'revoke', 'applied', { rollbackStatus: 0 }],
  ['no revocation is requested', 'revoke', undefined, { rollbackStatus: -1 }],
])('finds the outcome of a lost response if %s', (_, kind, outcome, now) => {
  const before = new NominationDetailsDomain({ totalLevel: 3, isActionable: 1 });
  const after = before.copyWith({ ...now, loggedUserId: 7 });
  expect(findDecisionOutcome(currentStep(kind, before), after)).toBe(outcome);
});

it.each([
  [failed, undefined],
  [approved, 'applied'],
  [declined, 'applied'],
])('after a retry with another budget, the status %s means %s', (approvalStatus, outcome) => {
  const before = new NominationDetailsDomain({ approvalStatus: failed });
  expect(
    findDecisionOutcome(currentStep('approve', before), before.copyWith({ approvalStatus })),
  ).toBe(outcome);
});

it('suggests comments for the decision, and inserts the names of all nominees', () => {
  const comment = (caseType: string, comment: string, userNamesList: string[] = []) =>
    new SuggestionCommentsDomain({ caseType, comment, userNamesList });
  const comments = [
    comment('decline', 'Not yet.'),
    comment('approve', 'Well done {{name}}, and thanks, {{whoever}}!', ['Ann', '$& Co']),
    comment('approve', 'Well done {{name}}!'),
  ];
  expect(getSuggestions('approve', comments)).toEqual([
    'Well done Ann, $& Co, and thanks, Ann, $& Co!',
    'Well done {{name}}!',
  ]);
  expect(getSuggestions('reject', comments)).toEqual(['Not yet.']);
});
