import { expect, test } from 'vitest';
import { backendClock } from '#/core/network/backendClock';
import { jsonReply } from '#/core/network/memoryBackend';
import type { Operation } from '#/core/operations/operation';
import { requireContent } from '#/core/operations/requireContent';
import {
  fetchUnviewedCount,
  getRecommendations,
  updateNotificationData,
} from '#/models/notifications/operations';
import { DatumNotification } from '#/models/notifications/records';
import { sendLoginLinkMail } from './account/operations';
import {
  approveNomination,
  declineNomination,
  fetchAwardFilters,
  fetchNominationDetails,
  searchNominators,
} from './awards/operations';
import {
  getBudgetList,
  getRequestsFromYou,
  getSpecificBudget,
  requestPoints,
} from './budgets/operations';
import { fetchFeedPost, reportAbuse } from './feed/operations';
import {
  createGroup,
  fetchGroup,
  fetchGroupRights,
  fetchPendingUsers,
  joinGroup,
  removeMember,
} from './groups/operations';
import { fetchMobileAclAccess, getHomeConfiguration } from './home/operations';
import { fetchOrderHistory, resendVoucherMail } from './orders/operations';
import { addPoints, fetchPointsHistory, removeCoOwner, sharePoints } from './points/operations';
import { AccountStatementResponseData } from './points/replies';

// biome-ignore lint/suspicious/noExplicitAny: calls of every kind stand in one table
type AnyOperation = Operation<any, any, any>;

const award = { award_id: 'a' };
const badge = { award_id: 'b' };
const homeItems = { homeScreenItems: [{ label: 'x' }] };

const answers: [string, AnyOperation, object, unknown][] = [
  [
    'badges stand in for an empty list of awards',
    fetchAwardFilters,
    { data: { fetchAwardList: { data: [] }, getBadges: [badge] } },
    [{ awardId: 'b' }],
  ],
  [
    'but not for awards that the reply leaves out',
    fetchAwardFilters,
    { data: { fetchAwardList: { count: 0 }, getBadges: [badge] } },
    [],
  ],
  [
    'awards come before badges',
    fetchAwardFilters,
    { data: { fetchAwardList: { data: [award] }, getBadges: [badge] } },
    [{ awardId: 'a' }],
  ],
  [
    'a nomination carries the id of the user who asks',
    fetchNominationDetails,
    { data: { nominationRecordById: { uid: 17 } } },
    { loggedUserId: 17, points: -1, approvalStatus: { name: 'processing' } },
  ],
  [
    'the newer answer to a decision counts',
    approveNomination,
    { data: { createNominationV1: { success: 0 }, updateNominationV1: { success: '01' } } },
    { success: '1' },
  ],
  [
    'truth is no success code',
    declineNomination,
    { data: { createNomination: { success: true } } },
    { success: '0' },
  ],
  [
    'colleagues are found in the list of the directory as well',
    searchNominators,
    { data: { fetchEmployeesSorted: { employee_details: [{ employee_user_id: 4 }] } } },
    [{ employeeUserId: '4' }],
  ],
  [
    'the right to manage budgets stands beside the list',
    getBudgetList,
    { data: { getBudgetList: { check_access: true, data: { gen: [{ is_date_validity: '1' }] } } } },
    { checkAccess: true, totalSpl: '0', gen: [{ isDateValidity: 1 }] },
  ],
  [
    'an empty list of budgets gives an empty budget',
    getSpecificBudget,
    { data: { getSpecificBudget: { data: [] } } },
    { budgetId: 0, budgetOwner: undefined },
  ],
  [
    'no cards without success',
    getHomeConfiguration,
    { data: { getConfiguration: { success: 0, ...homeItems } } },
    [],
  ],
  [
    'cards with success',
    getHomeConfiguration,
    { data: { getConfiguration: { success: 1, ...homeItems } } },
    [{ label: 'x' }],
  ],
];

test.each(answers)('%s', (_, { reply, result }, sent, expected) => {
  expect(result(reply.fromJson(sent))).toMatchObject(expected as object);
});

const refusals: [string, AnyOperation, object, string | undefined][] = [
  ['a new group has an id', createGroup, { addGroup: { group_id: 'g' } }, undefined],
  ['without one there is no group', createGroup, { addGroup: { message: 'Taken' } }, 'Taken'],
  ['a mail is sent', resendVoucherMail, { resendVoucherMail: { msg: 'Sent' } }, undefined],
  ['a mail is not sent', resendVoucherMail, { resendVoucherMail: { success: 0, msg: 'No' } }, 'No'],
  [
    'a link is not mailed',
    sendLoginLinkMail,
    { sendLogInLinkOnMail: { success: 0, message: 'No' } },
    'No',
  ],
  ['a report is heard', reportAbuse, { reportAbuse: { message: 'Thanks' } }, undefined],
  ['a report is not answered', reportAbuse, {}, ''],
  ['joining a group', joinGroup, { joinGroupReq: { message: 'Welcome' } }, undefined],
  ['a member is not removed', removeMember, { removeMember: { message: 'Hm' } }, 'Hm'],
];

test.each(refusals)('%s: what the service says of a change', (_, operation, data, rejection) => {
  const reply = operation.reply.fromJson({ data });
  expect(operation.rejection?.(operation.result(reply), reply)).toBe(rejection);
});

const statement = (balance: string) => ({
  data: { getPointsHistoryOnTransaction: { data: [{ balance, credited: '0', debited: '0' }] } },
});

const failures: [string, AnyOperation, object | undefined][] = [
  ['a statement without any reply', fetchPointsHistory, undefined],
  ['a balance that cannot be read', fetchPointsHistory, statement('1,250')],
  ['a request for points without an answer', requestPoints, { data: {} }],
  ['an order history without orders', fetchOrderHistory, { data: {} }],
  ['a count without data', fetchUnviewedCount, {}],
];

test('a blank balance takes no statement away', () => {
  const reply = AccountStatementResponseData.fromJson(statement(' '));
  expect(fetchPointsHistory.result(reply)).toMatchObject([{ balance: undefined }]);
});

/** Whatever else is thrown counts as a mistake of the app's own. */
const unreadable = { name: expect.stringMatching(/^(DecodingError|RemoteException)$/) };

test.each(failures)('%s is a failure', (_, { reply, result }, sent) => {
  const read = () => result(sent && reply.fromJson(sent));
  expect(read).toThrow(expect.objectContaining(unreadable));
});

/** What the app concludes from these answers, or writes back, would be wrong if they were taken for empty. */
const deciding: [string, AnyOperation, string][] = [
  ['a post is gone', fetchFeedPost, 'fetchFeedPost'],
  ['a nomination is gone', fetchNominationDetails, 'nominationRecordById'],
  ['a request is answered', requireContent(getRequestsFromYou), 'getBudgetRequestList'],
  ['a budget is deleted', requireContent(getBudgetList), 'getBudgetList'],
  ['a budget may be changed', requireContent(getSpecificBudget), 'getSpecificBudget'],
  ['a group is changed', fetchGroup, 'getMobileSpecificGroup'],
  ['the user may write there', fetchGroupRights, 'getSpecificGroup'],
  ['the company has budgets', fetchMobileAclAccess, 'mobileAclAccess'],
];

test.each(deciding)('a reply that says nothing doesn’t tell whether %s', (_, operation, part) => {
  const { reply, result, shape } = operation;
  const wrapped = (data: object | null) => (shape === 'dataJsonObject' ? (data ?? {}) : { data });
  for (const data of [null, {}, { [part]: null }, { [part]: {} }]) {
    expect(() => result(reply.fromJson(wrapped(data)))).toThrow();
  }
  expect(() => result(undefined)).toThrow();
});

const gone = expect.objectContaining({ postDetailsList: [] });
const emptied: [string, AnyOperation, string, unknown, unknown][] = [
  [
    'the last who asked to join',
    requireContent(fetchPendingUsers),
    'viewAllClosedGroupReq',
    '1',
    [],
  ],
  ['a deleted post', fetchFeedPost, 'fetchFeedPost', 1, gone],
  ['words about a mail', sendLoginLinkMail, 'sendLogInLinkOnMail', 1, ''],
];

test.each(emptied)('a success need not name %s', (_, { reply, result }, part, success, nothing) => {
  expect(result(reply.fromJson({ data: { [part]: { success } } }))).toEqual(nothing);
});

test('points that are taken back are marked as such, and each sender names budgets in its own way', () => {
  const person = { entityId: 'e', userId: '7' };
  const named = { received_by: 'e', selected_user_id: '7' };
  const input = { point_type: 'AP', sent_point_type: 'AP' };
  expect(addPoints.variables?.({ budgetId: 1, fromBudgetId: '2', points: -5, ...person })).toEqual({
    points_data: {
      budget_id: 1,
      from_budget_id: '2',
      point_type: 'DAP',
      points: '-5',
      sent_point_type: 'AP',
      ...named,
    },
  });
  expect(sharePoints.variables?.({ budgetId: '1', points: 5, ...person })).toEqual({
    points_data: { budget_id: '1', from_budget_id: '1', points: '5', ...input, ...named },
  });
  expect(removeCoOwner.variables?.({ budgetId: 1, balance: 120.75, ...person })).toEqual({
    points_data: {
      budget_id: 1,
      from_budget_id: 1,
      is_deleted: 1,
      point_type: 'DAP',
      points: -120,
      sent_point_type: 'AP',
      ...named,
    },
  });
});

test.each([
  [['7'], '["7"]'],
  [[], '[]'],
])('opened notifications %j are named in one text', (ids, id) => {
  expect(updateNotificationData.variables?.(ids)).toEqual({ status: 0, id });
});

test('more alerts are those from before the last one, however many have gone meanwhile', () => {
  const latest = ['1700000000500', '1700000000000'].map(
    (dateAdded) => new DatumNotification({ dateAdded }),
  );
  const request = { input: { dismissed: false }, offset: 1, page: 1, latest };
  expect(getRecommendations.variables?.(request)).toEqual({
    from_date: '1699999999999',
    limit: 10,
    listing_type: 2,
    dismissed: false,
  });
});

test('the newest alerts are asked for, also by a device whose clock is an hour slow', () => {
  const response = jsonReply({});
  const sent = Math.floor(Date.now() / 1000) * 1000 + 3_600_000;
  response.headers.set('date', new Date(sent).toUTCString());
  backendClock().onReply(response);
  const request = { input: { dismissed: false }, offset: 0, page: 0 };
  const variables = getRecommendations.variables?.(request) as { readonly from_date: number };
  expect(variables.from_date).toBeGreaterThanOrEqual(sent);
});
