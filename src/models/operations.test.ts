/*
 * Checks how operations of several areas build their variables, read replies and detect rejected
 * changes. No request is sent: the tests call the functions of an operation directly on
 * handwritten JSON, mostly from tables whose rows name the case, the operation, the response and
 * the expectation. Together the tables fix which incomplete responses count as valid, which as
 * rejected and which as errors. The last tests cover variables that depend on signs, types,
 * earlier items or the clock.
 */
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

/**
 * The ids differ so that a result shows which of the two lists it came from.
 */
const award = { award_id: 'a' };
const badge = { award_id: 'b' };
const homeItems = { homeScreenItems: [{ label: 'x' }] };

/**
 * Each row holds a title, an operation, the whole response and the part of the result that
 * matters. The first two rows differ only in whether `data` is an empty list or absent: badges
 * replace an empty list, but not an absent one.
 */
const results: [string, AnyOperation, object, unknown][] = [
  [
    'returns badges if the list of awards is empty',
    fetchAwardFilters,
    { data: { fetchAwardList: { data: [] }, getBadges: [badge] } },
    [{ awardId: 'b' }],
  ],
  [
    'returns no badges if the response omits the awards',
    fetchAwardFilters,
    { data: { fetchAwardList: { count: 0 }, getBadges: [badge] } },
    [],
  ],
  [
    'returns awards rather than badges',
    fetchAwardFilters,
    { data: { fetchAwardList: { data: [award] }, getBadges: [badge] } },
    [{ awardId: 'a' }],
  ],
  [
    'adds the id of the signed-in user to a nomination',
    fetchNominationDetails,
    { data: { nominationRecordById: { uid: 17 } } },
    { loggedUserId: 17, points: -1, approvalStatus: { name: 'processing' } },
  ],
  [
    'prefers the newer field for the result of an approval',
    approveNomination,
    { data: { createNominationV1: { success: 0 }, updateNominationV1: { success: '01' } } },
    { success: '1' },
  ],
  [
    'doesn’t accept `true` as a success code',
    declineNomination,
    { data: { createNomination: { success: true } } },
    { success: '0' },
  ],
  [
    'finds colleagues in the sorted list of the directory, too',
    searchNominators,
    { data: { fetchEmployeesSorted: { employee_details: [{ employee_user_id: 4 }] } } },
    [{ employeeUserId: '4' }],
  ],
  [
    'reads the permission to manage budgets from outside the list',
    getBudgetList,
    { data: { getBudgetList: { check_access: true, data: { gen: [{ is_date_validity: '1' }] } } } },
    { checkAccess: true, totalSpl: '0', gen: [{ isDateValidity: 1 }] },
  ],
  [
    'returns an empty budget if the list is empty',
    getSpecificBudget,
    { data: { getSpecificBudget: { data: [] } } },
    { budgetId: 0, budgetOwner: undefined },
  ],
  [
    'returns no cards without an explicit success',
    getHomeConfiguration,
    { data: { getConfiguration: { success: 0, ...homeItems } } },
    [],
  ],
  [
    'returns the cards after an explicit success',
    getHomeConfiguration,
    { data: { getConfiguration: { success: 1, ...homeItems } } },
    [{ label: 'x' }],
  ],
];

// `toMatchObject` ignores properties that a row doesn't mention, but lists must have the same
// length. An expected `[]` therefore proves that nothing was returned.
test.each(results)('%s', (_, { reply, result }, response, expected) => {
  expect(result(reply.fromJson(response))).toMatchObject(expected as object);
});

/**
 * The last column is what `rejection` returns: undefined if the change was made, otherwise the
 * message for the user. The rows differ in what a missing success code means: joining a group
 * succeeds without one, while removing a member is rejected.
 */
const mutationResults: [string, AnyOperation, object, string | undefined][] = [
  ['a new group with an id succeeds', createGroup, { addGroup: { group_id: 'g' } }, undefined],
  [
    'a new group without an id is rejected',
    createGroup,
    { addGroup: { message: 'Taken' } },
    'Taken',
  ],
  ['a sent mail succeeds', resendVoucherMail, { resendVoucherMail: { msg: 'Sent' } }, undefined],
  [
    'a mail that was not sent is rejected',
    resendVoucherMail,
    { resendVoucherMail: { success: 0, msg: 'No' } },
    'No',
  ],
  [
    'a sign-in link that was not sent is rejected',
    sendLoginLinkMail,
    { sendLogInLinkOnMail: { success: 0, message: 'No' } },
    'No',
  ],
  [
    'a report with a message succeeds',
    reportAbuse,
    { reportAbuse: { message: 'Thanks' } },
    undefined,
  ],
  ['a report with an empty response is rejected', reportAbuse, {}, ''],
  [
    'joining a group succeeds without a status',
    joinGroup,
    { joinGroupReq: { message: 'Welcome' } },
    undefined,
  ],
  [
    'the removal of a member is rejected without a status',
    removeMember,
    { removeMember: { message: 'Hm' } },
    'Hm',
  ],
];

// `rejection` gets both the converted result and the raw reply.
test.each(mutationResults)('mutation result: %s', (_, operation, data, rejection) => {
  const reply = operation.reply.fromJson({ data });
  // `toBe` keeps `''` apart from undefined. An empty message is still a rejection, as the row for
  // an empty report shows, so callers mustn't test the message for truthiness.
  expect(operation.rejection?.(operation.result(reply), reply)).toBe(rejection);
});

/**
 * Builds an account statement with a single entry in which only the balance varies.
 */
const statement = (balance: string) => ({
  data: { getPointsHistoryOnTransaction: { data: [{ balance, credited: '0', debited: '0' }] } },
});

/**
 * Undefined stands for a request that returned no reply at all. The balance `1,250` is invalid
 * because of its comma; it must fail rather than be read as 1 or as an empty balance.
 */
const failures: [string, AnyOperation, object | undefined][] = [
  ['a missing account statement', fetchPointsHistory, undefined],
  ['an invalid balance', fetchPointsHistory, statement('1,250')],
  ['an empty response to a request for points', requestPoints, { data: {} }],
  ['an order history without orders', fetchOrderHistory, { data: {} }],
  ['a count without data', fetchUnviewedCount, {}],
];

// The counterpart of the invalid balance above: a blank text counts as no value, so the entry
// stays in the statement with an undefined balance.
test('an empty balance doesn’t make the statement fail', () => {
  const reply = AccountStatementResponseData.fromJson(statement(' '));
  expect(fetchPointsHistory.result(reply)).toMatchObject([{ balance: undefined }]);
});

/** The result must be one of these errors. The app reports any other one as a bug. */
const expectedError = { name: expect.stringMatching(/^(DecodingError|RemoteException)$/) };

test.each(failures)('%s is an error', (_, { reply, result }, response) => {
  // Parsing happens inside the function, so an error from `fromJson` counts as well as one from
  // `result`. An undefined response skips parsing and reaches `result` as it is.
  const readResult = () => result(response && reply.fromJson(response));
  expect(readResult).toThrow(expect.objectContaining(expectedError));
});

/** The app bases decisions or edits on these responses, so an empty one must throw. */
const requiredResponses: [string, AnyOperation, string][] = [
  ['a post was deleted', fetchFeedPost, 'fetchFeedPost'],
  ['a nomination was deleted', fetchNominationDetails, 'nominationRecordById'],
  [
    'a request was approved or declined',
    requireContent(getRequestsFromYou),
    'getBudgetRequestList',
  ],
  ['a budget was deleted', requireContent(getBudgetList), 'getBudgetList'],
  ['a budget can’t be edited', requireContent(getSpecificBudget), 'getSpecificBudget'],
  ['a group has no content', fetchGroup, 'getMobileSpecificGroup'],
  ['the user can’t post in a group', fetchGroupRights, 'getSpecificGroup'],
  ['the company has no budgets', fetchMobileAclAccess, 'mobileAclAccess'],
];

// The third column names the field of the data that holds the content. It must match the key in
// the JSON: with a wrong name, the last two responses of the loop would only repeat the case of an
// absent field.
test.each(requiredResponses)(
  'an empty response is an error and doesn’t mean that %s',
  (_, operation, part) => {
    const { reply, result, shape } = operation;
    // Replies of the shape `dataJsonObject` have their fields at the top level, without a `data`
    // wrapper. For them, null becomes `{}`, while the others get `{ data: null }`.
    const wrapReply = (data: object | null) =>
      shape === 'dataJsonObject' ? (data ?? {}) : { data };
    // Goes from no data through a missing and a null field to an object without content. The last
    // one matters most, because it parses well and could pass for real content whose values are
    // all defaults.
    for (const data of [null, {}, { [part]: null }, { [part]: {} }]) {
      expect(() => result(reply.fromJson(wrapReply(data)))).toThrow();
    }
    // A request without any reply must fail in the same way.
    expect(() => result(undefined)).toThrow();
  },
);

/**
 * Only the list of posts is compared; the other properties of the result may have any value.
 */
const noPosts = expect.objectContaining({ postDetailsList: [] });
/**
 * Limits the rule above: once the service reports success, empty content is a valid answer. The
 * code may be the number 1 or the text `1`, and `requireContent` must accept it, too.
 */
const successWithoutData: [string, AnyOperation, string, unknown, unknown][] = [
  ['open requests to join', requireContent(fetchPendingUsers), 'viewAllClosedGroupReq', '1', []],
  ['a post', fetchFeedPost, 'fetchFeedPost', 1, noPosts],
  ['a message', sendLoginLinkMail, 'sendLogInLinkOnMail', 1, ''],
];

test.each(successWithoutData)(
  'a successful response is valid without %s',
  (_, { reply, result }, part, success, emptyResult) => {
    // The response holds nothing but the success code, so the expected value comes from defaults
    // alone.
    expect(result(reply.fromJson({ data: { [part]: { success } } }))).toEqual(emptyResult);
  },
);

test('a transfer marks deducted points, and sends budget ids in the type that the mutation requires', () => {
  // The same person in the app's terms and in those of the mutation: `entityId` is sent as
  // `received_by`, `userId` as `selected_user_id`.
  const person = { entityId: 'e', userId: '7' };
  const recipient = { received_by: 'e', selected_user_id: '7' };
  const input = { point_type: 'AP', sent_point_type: 'AP' };
  // Negative points change the type from `AP` to `DAP` and keep their sign: -5 is sent as the text
  // `-5`. The two budget ids keep their own types, a number and a text.
  expect(addPoints.variables?.({ budgetId: 1, fromBudgetId: '2', points: -5, ...person })).toEqual({
    points_data: {
      budget_id: 1,
      from_budget_id: '2',
      point_type: 'DAP',
      points: '-5',
      sent_point_type: 'AP',
      ...recipient,
    },
  });
  // Sharing names one budget, which is sent as both ids. Positive points keep the type `AP`.
  expect(sharePoints.variables?.({ budgetId: '1', points: 5, ...person })).toEqual({
    points_data: { budget_id: '1', from_budget_id: '1', points: '5', ...input, ...recipient },
  });
  // Removing a co-owner deducts the whole balance. The fraction is cut off, so 120.75 becomes
  // -120, and the points are sent as a number here, not as a text.
  expect(removeCoOwner.variables?.({ budgetId: 1, balance: 120.75, ...person })).toEqual({
    points_data: {
      budget_id: 1,
      from_budget_id: 1,
      is_deleted: 1,
      point_type: 'DAP',
      points: -120,
      sent_point_type: 'AP',
      ...recipient,
    },
  });
});

// The variable is a text that contains JSON, not a list. Without ids it is `[]` rather than an
// empty text.
test.each([
  [['7'], '["7"]'],
  [[], '[]'],
])('the ids of opened notifications %j are sent as one string', (ids, id) => {
  expect(updateNotificationData.variables?.(ids)).toEqual({ status: 0, id });
});

test('more alerts are loaded from before the last one, even if some have been dismissed', () => {
  // The items run from newest to oldest, so the last one marks where the next page starts.
  const previousItems = ['1700000000500', '1700000000000'].map(
    (dateAdded) => new DatumNotification({ dateAdded }),
  );
  // The offset is 1 although two items were loaded, so a page that relied on it would be
  // misplaced. The start comes from the last item instead: 1700000000000 - 1 = 1699999999999,
  // which leaves out that item itself.
  const request = { input: { dismissed: false }, offset: 1, page: 1, previousItems };
  expect(getRecommendations.variables?.(request)).toEqual({
    from_date: '1699999999999',
    limit: 10,
    listing_type: 2,
    dismissed: false,
  });
});

test('the latest alerts are loaded even if the clock of the device is an hour slow', () => {
  const response = jsonReply({});
  // The `date` header has no milliseconds, so the time is cut to whole seconds before an hour is
  // added. For example, 1700000000999 becomes 1700000000000, then 1700003600000, and survives the
  // header unchanged.
  const backendTime = Math.floor(Date.now() / 1000) * 1000 + 3_600_000;
  response.headers.set('date', new Date(backendTime).toUTCString());
  // The clock has to see the response before the variables are built, because they take the time
  // from it.
  backendClock().onReply(response);
  const request = { input: { dismissed: false }, offset: 0, page: 0 };
  const variables = getRecommendations.variables?.(request) as { readonly from_date: number };
  // Time may pass between the response and the request, so the value can be later than the header,
  // but not earlier.
  expect(variables.from_date).toBeGreaterThanOrEqual(backendTime);
});
