/*
 * Runs the app's own operations against a LocalBackend and checks what they do to points, budgets,
 * awards, orders and alerts. Before each test a new backend replaces the last one and Maya signs
 * in, so no test sees another's changes. An operation names no user: it acts for whoever signed in
 * last, which is why many tests switch person halfway and why the order of sign-ins and reads
 * matters. Most checks read a balance first, act, and then compare the difference.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { run } from '#/core/operations/run';
import * as account from '#/models/account/operations';
import * as awards from '#/models/awards/operations';
import * as budgets from '#/models/budgets/operations';
import * as home from '#/models/home/operations';
import type { ParamsDictModel } from '#/models/home/records';
import * as notifications from '#/models/notifications/operations';
import * as orders from '#/models/orders/operations';
import * as points from '#/models/points/operations';
import type { AccountStatementDataModel } from '#/models/points/records';
import { demoPassword } from './company/accounts';
import { people } from './company/people/people';
import type { Person } from './company/people/person';
import { posts } from './company/posts/posts';
import { ownBudget, pendingNominationId } from './examples/rewards';
import { LocalBackend } from './local-backend';
import { createRequestHandler } from './request-handler';
import { signIn } from './testing/send-app-request';

let local: LocalBackend;
let maya: Person;
let tomas: Person;

// The backend has to exist before the people are looked up, because `person` reads `local` at the
// time of the call.
beforeEach(async () => {
  local = new LocalBackend();
  maya = person('maya.lindqvist');
  tomas = person('tomas.ribeiro');
  await signIn(local, maya);
});

// One test below sets its own date. Without this reset, the tests after it would run in that month
// too.
afterEach(() => void vi.useRealTimers());

/**
 * The cast hides that the lookup can find nobody, so a misspelt name shows up only where the
 * person is first used.
 */
const person = (name: string) =>
  people(local.company).withEmail(`${name}@${local.company.domain}`) as Person;

/**
 * Gives the points of the person who is signed in at the time of the call, so sign in the right
 * one first.
 */
const spendable = async () => Number((await run(home.fetchAppStartUpData)).points);

it('moves a nomination through its levels, takes the points from a budget and publishes the award', async () => {
  // This nomination waits for Maya's approval. Everything about it is read while she is signed in,
  // before any step changes it.
  const id = pendingNominationId({ company: local.company, user: maya });
  const [next] = await run(awards.fetchNextLevelApprovers, id);
  const nomination = await run(awards.fetchNominationDetails, id);
  const { nomineeDetails, points: value } = nomination;
  // All approvals below share this object. They differ only in who is signed in and in whether a
  // next approver or a budget is added.
  const approval = { nomination, message: 'Yes!' };
  const nominee = people(local.company).get(nomineeDetails.userDetailsData[0]?.employeeUserId ?? 0);

  // Tomas is refused because it is not his turn to approve. Award replies carry success as text,
  // '0' or '1', while budget replies below use numbers, and the matcher tells them apart.
  await signIn(local, tomas);
  await expect(run(awards.approveNomination, approval)).rejects.toMatchObject({
    result: { success: '0' },
  });

  // Maya may approve, but not without naming who comes next, since another level follows. The call
  // after this one adds just that id and succeeds.
  await signIn(local, maya);
  const nextApproverId = next?.employeeUserId;
  await expect(run(awards.approveNomination, approval)).rejects.toMatchObject({
    result: { success: '0' },
  });
  const passedOn = await run(awards.approveNomination, { ...approval, nextApproverId });
  expect(passedOn.success).toBe('1');
  expect(await run(awards.fetchNominationDetails, id)).toMatchObject({
    currentLevel: 1,
    isActionable: 0,
    approvalStatus: { name: 'pending' },
  });

  // The nominee's balance is read before the last approval, so that the later difference is the
  // award alone.
  await signIn(local, nominee);
  const previousPoints = await spendable();
  await signIn(local, people(local.company).get(Number(next?.employeeUserId)));
  const payable = await run(budgets.fetchBudgetListByAwardId, {
    awardId: 'award-team-star',
    nominationId: id,
  });
  // Takes the first budget that can cover the award. For an award of 500 and balances of 300 and
  // 800, that is the second one.
  const budget = payable.find(({ balance }) => balance >= value);
  // At the last level the approver names a budget instead of a next approver.
  await run(awards.approveNomination, { ...approval, budgetId: budget?.budgetId });
  const remainingBudgets = await run(budgets.getSelectedBudgets, budget?.budgetId ?? 0);
  expect(remainingBudgets[0]?.balance).toBe((budget?.balance ?? 0) - value);

  await signIn(local, nominee);
  expect(await spendable()).toBe(previousPoints + value);
  expect(posts(local.company).all[0]).toMatchObject({ kind: 'awards', people: [nominee.id] });
});

it('keeps the total number of points when people request, give and take back points', async () => {
  const budgetId = ownBudget({ company: local.company, user: maya });
  // Lists the balance of each share in the budget, Maya's own first and that of Tomas second. The
  // checks compare whole lists, so they also notice a change to anybody else's share.
  const shares = async () =>
    (await run(budgets.getBudgetCoOwners, budgetId)).map(({ balance }) => balance);
  const [own = 0, shared = 0, ...others] = await shares();
  const request = (await run(budgets.getRequestsFromYou)).requestedFromYou.find(
    ({ requesterName }) => requesterName.email === tomas.email,
  );
  const approval = { requestId: request?.budgetRequestId ?? 0, budgetId };
  const [userId, entityId] = [String(tomas.id), `entity-${tomas.id}`];
  const toTomas = { budgetId, fromBudgetId: String(maya.id), userId, entityId };

  // Asks for one point more than Maya's own share holds, the smallest amount that has to be
  // refused.
  const tooMuch = run(budgets.approveBudgetRequest, { ...approval, points: own + 1 });
  await expect(tooMuch).rejects.toMatchObject({
    result: { success: 0, message: expect.stringContaining('only') },
  });
  await run(budgets.approveBudgetRequest, { ...approval, points: 100 });
  // The same request cannot be approved twice. With shares of 1000 and 200, the list must then
  // read 900 and 300, not 800 and 400.
  const secondApproval = run(budgets.approveBudgetRequest, { ...approval, points: 100 });
  await expect(secondApproval).rejects.toMatchObject({ result: { success: 0 } });
  expect(await shares()).toEqual([own - 100, shared + 100, ...others]);
  // A negative number takes points back: 30 of the 100 return, which leaves Maya 70 below where
  // she began.
  expect(await run(points.addPoints, { ...toTomas, points: -30 })).toMatchObject({ success: 1 });
  expect(await shares()).toEqual([own - 70, shared + 70, ...others]);
  // The balance sent is 0 although Tomas still holds points. His whole share returns to Maya all
  // the same, and his entry leaves the list.
  await run(points.removeCoOwner, { budgetId, userId, entityId, balance: 0 });
  expect(await shares()).toEqual([own + shared, ...others]);

  await signIn(local, tomas);
  await expect(run(points.addPoints, { ...toTomas, points: 10 })).rejects.toMatchObject({
    result: { success: 0 },
  });
  await expect(run(budgets.deleteBudget, budgetId)).rejects.toMatchObject({
    result: { success: 0, message: 'Only the owner of a budget can do that.' },
  });
});

it('returns the reason with a declined request for points', async () => {
  const { requestedFromYou } = await run(budgets.getRequestsFromYou);
  const request = requestedFromYou.find(({ requesterName }) => requesterName.email === tomas.email);
  const reason = 'Let us talk about it on Monday.';
  await run(budgets.declineBudgetRequest, { requestId: request?.budgetRequestId ?? 0, reason });

  await signIn(local, tomas);
  // A declined request also disappears from the list of the person who made it.
  expect((await run(budgets.getBudgetRequestList)).requestedByYou).toEqual([]);
  const firstPage = { input: undefined, offset: 0, page: 0 };
  const [news] = await run(notifications.getNotifications, firstPage);
  expect(String(news)).toContain('Maya Lindqvist declined your request');
  expect(String(news)).toContain(reason);
});

it('returns the remaining points of a deleted budget to its owner', async () => {
  const budgetId = ownBudget({ company: local.company, user: maya });
  // The shares must be read before the budget is deleted. Those of co-owners count too: 300 and
  // 120 put 420 back into Maya's general budget.
  const shares = await run(budgets.getBudgetCoOwners, budgetId);
  const generalBalance = async () => (await run(budgets.getBudgetList, 0)).gen[0]?.balance ?? 0;
  const previousPoints = await generalBalance();
  await run(budgets.deleteBudget, budgetId);
  const total = shares.reduce((sum, { balance }) => sum + balance, 0);
  expect(await generalBalance()).toBe(previousPoints + total);
});

it('charges an order in the store only once, and shows its code only to the buyer', async () => {
  const previousPoints = await spendable();
  // The pages of the store are requested directly from the handler. It shares `local` with the
  // operations, so both see the same order and balance.
  const handleRequest = createRequestHandler(local);
  const { landingPage } = await run(account.fetchStoreLandingPage);
  const storePage = await handleRequest(new Request(landingPage));
  const url = new URL(storePage.headers.get('location') ?? '', landingPage);
  const body = new URLSearchParams({ voucher: '1', form: '7' });
  // Builds a new request each time, because the body of a request can be read only once.
  const submitOrder = () => handleRequest(new Request(url, { method: 'POST', body }));
  // Browsers may submit a form twice, such as after going back.
  const [orderReply] = await Promise.all([submitOrder(), submitOrder()]);
  const outcome = new URL(orderReply.headers.get('location') ?? '', url);
  expect(await (await handleRequest(new Request(outcome))).text()).toContain('Order Id: ');

  // Two submissions cost 500 points together. If each were charged, the balance would be 1000
  // lower.
  expect(await spendable()).toBe(previousPoints - 500);
  const [order] = await run(orders.fetchOrderHistory, 'bookshop');
  const request = { orderId: order?.orderId ?? '', timestamp: '1', hash: 'a'.repeat(64) };
  expect(await run(orders.fetchVoucherDetails, request)).toHaveLength(1);
  // Tomas sends the identical request. He gets an empty list rather than an error.
  await signIn(local, tomas);
  expect(await run(orders.fetchVoucherDetails, request)).toEqual([]);
});

it('refuses to send vouchers again for an order without gift cards, and says why', async () => {
  const [tree] = await run(orders.fetchOrderHistory, 'forest');
  await expect(run(orders.resendVoucherMail, tree?.orderId ?? '')).rejects.toMatchObject({
    generalServerMessage: 'This order has no gift cards.',
  });
});

it('returns an account statement whose entries add up to the balance on the home page', async () => {
  const lines: AccountStatementDataModel[] = [];
  // Asks for pages until one comes back empty, with the number of lines so far as the offset.
  // Pages of 20, 20 and 5 lead to offsets 0, 20, 40 and 45.
  for (let page = 0, hasMore = true; hasMore; page++) {
    const request = { input: undefined, offset: lines.length, page };
    const results = await run(points.fetchPointsHistory, request);
    lines.push(...results);
    hasMore = results.length > 0;
  }
  expect(lines[0]?.balance).toBe(await spendable());
  // An entry that appears on two pages would make the set smaller than the list.
  expect(new Set(lines.map(String)).size).toBe(lines.length);
  // Entries run from new to old, and each balance includes its own entry. A balance of 1200 after
  // a credit of 200 requires 1000 in the next line, and the oldest entry must start from 0. A
  // missing balance becomes NaN and fails.
  for (const [index, { credited, debited, balance = Number.NaN }] of lines.entries()) {
    expect(balance - credited + debited).toBe(lines[index + 1]?.balance ?? 0);
  }
  const oldest = new Date(lines.at(-1)?.transaction_created ?? Date.now());
  expect(Date.now() - oldest.getTime()).toBeGreaterThan(365 * 86_400_000);
});

it('changes the password only if the old one is correct', async () => {
  const wrongChange = { old_pwd: 'guess', new_pwd: 'better', confirmed_pwd: 'better' };
  await expect(run(account.changePassword, wrongChange)).rejects.toMatchObject({
    result: { success: 0 },
  });
  const correctChange = { ...wrongChange, old_pwd: demoPassword };
  expect(await run(account.changePassword, correctChange)).toMatchObject({ success: 1 });
  // The same change fails the second time, since its old password is no longer the current one.
  await expect(run(account.changePassword, correctChange)).rejects.toMatchObject({
    result: { success: 0 },
  });
});

const alerts = (dismissed: boolean) =>
  run(notifications.getRecommendations, { offset: 0, page: 0, input: { dismissed } });

it('counts as many alerts as it lists, even in the first hours of a month', async () => {
  // Months count from 0, so this is one o'clock at night on 1 March. The date is set before the
  // new backend is created, so that its company starts out at that time.
  vi.setSystemTime(new Date(2027, 2, 1, 1));
  local = new LocalBackend();
  await signIn(local, person('noor.haddad'));
  const { recommendationCount } = await run(notifications.fetchRecommendationCount);
  expect(await alerts(false)).toHaveLength(recommendationCount);
});

it('moves a dismissed alert to the reviewed ones', async () => {
  const [first] = await alerts(false);
  // Stops here if there is nothing to dismiss, as the check that the alert has left the list would
  // otherwise prove nothing.
  if (!first) throw new Error('Maya has no alerts.');
  await run(notifications.updateNotificationStatus, first);
  expect((await alerts(false)).map(({ id }) => id)).not.toContain(first.id);
  expect((await alerts(true)).map(({ id }) => id)).toContain(first.id);
});

it('names an operation for each card of the home page that returns its content', async () => {
  const calls: Record<string, (call: ParamsDictModel) => Promise<readonly unknown[]>> = {
    high_priority_items: (call) => run(home.fetchHighPriorityItemsOfCard(call)),
    survey_invites: (call) => run(home.fetchAllSurveyInvitesOfCard(call)),
  };
  const cards = await run(home.getHomeConfiguration);
  // Compares the labels in order, so a new card on the home page fails here until it gets a call
  // above.
  expect(cards.map(({ label }) => label)).toEqual(Object.keys(calls));
  for (const { label, apisRequired } of cards) {
    for (const { paramsDict } of apisRequired) {
      expect(await calls[label]?.(paramsDict), label).not.toHaveLength(0);
    }
  }
});
