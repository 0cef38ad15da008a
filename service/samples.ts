/*
 * Pairs operations of the app with functions that build a fitting input from a company. A caller
 * makes a scene with `sceneOf`, passes it to `inputFor` and runs the operation with the result.
 * Inputs are built this late because ids and dates depend on the company and the current day. Some
 * of these functions also change the company first, so that the operation has something to work
 * on; call them right before the operation and on the same company.
 */
import type { Operation, PageRequest } from '#/core/operations/operation';
import * as account from '#/models/account/operations';
import * as awards from '#/models/awards/operations';
import * as budgets from '#/models/budgets/operations';
import * as home from '#/models/home/operations';
import { AppLanguage } from '#/models/language';
import * as leaderboard from '#/models/leaderboard/operations';
import * as notifications from '#/models/notifications/operations';
import { DatumNotification } from '#/models/notifications/records';
import * as orders from '#/models/orders/operations';
import * as people from '#/models/people/operations';
import * as points from '#/models/points/operations';
import * as surveys from '#/models/surveys/operations';
import { demoPassword } from './company/accounts';
import { budgets as allBudgets } from './company/budgets/budgets';
import type { Company } from './company/company';
import { linkedin } from './company/linkedin';
import { notifications as notices } from './company/notifications/notifications';
import { people as staff } from './company/people/people';
import type { Person } from './company/people/person';
import { posts } from './company/posts/posts';
import * as findings from './testing/findings';

/** The company as a sample finds it. */
interface Scene {
  /**
   * The live company and not a copy made here: inputs take their ids from it, and a few samples
   * change it.
   */
  readonly company: Company;
  /** Who asks. */
  readonly user: Person;
}

/**
 * The samples all speak for Maya, since her nominations, budgets and orders supply the inputs.
 * Without her there is no scene, so this throws instead of returning half of one.
 */
export function sceneOf(company: Company): Scene {
  const user = staff(company).withEmail(`maya.lindqvist@${company.domain}`);
  if (!user) throw new Error('Maya has left the company.');
  return { company, user };
}

/**
 * The types are unknown here because operations with different inputs share one list. The check
 * that input and operation fit together happens earlier, in `sample`.
 */
export interface Sample {
  readonly operation: unknown;
  readonly inputFor: (scene: Scene) => unknown;
  /** A file that goes with the call. */
  readonly file?: string;
  /** Set where the company has nothing to say. */
  readonly isEmpty?: boolean;
}

/**
 * Ties the type of the input to that of the operation, which `Sample` itself no longer does. The
 * default input is undefined behind a cast, so leaving out `inputFor` for an operation that needs
 * an input still compiles.
 */
function sample<I, R, T>(
  operation: Operation<I, R, T>,
  inputFor: (scene: Scene) => I = () => undefined as I,
  more: Pick<Sample, 'file' | 'isEmpty'> = {},
): Sample {
  return { operation, inputFor, ...more };
}

/**
 * Wraps an input, such as a search text or a filter, in a request for the start of a list.
 */
const firstPage = <I>(input: I): PageRequest<I> => ({ input, offset: 0, page: 0 });

/**
 * Changes the company: Maya's LinkedIn account counts as connected from then on. The result serves
 * as the input for the status sample, while the sample that posts needs only the effect.
 */
const connected = ({ company, user }: Scene) => linkedin(company).connect(user);

/**
 * Shared by the samples that create and update a budget. The update adds the id of an existing
 * budget.
 */
const budgetForm = {
  name: 'Onboarding',
  description: 'For everybody who shows a new colleague around.',
  startDate: '2030/01/01',
  endDate: '2030/12/31',
  hasValidity: true,
  awardIds: ['award-spotlight'],
};

/**
 * A function, so that the range ends on the day of the call. On 2 April 2030 it starts on
 * 2030-01-01, 91 days earlier.
 */
const lastQuarter = () => {
  // The Swedish locale writes dates as year-month-day, in local time. `toISOString` would use UTC
  // and could give the neighbouring day around midnight.
  const dayText = (daysAgo: number) =>
    new Date(Date.now() - daysAgo * 86_400_000).toLocaleDateString('sv');
  return { startDate: dayText(91), endDate: dayText(0), filterMap: {} };
};

/** What every operation of the app can be asked with. */
export const samples: readonly Sample[] = [
  // account
  sample(account.getUserDetails),
  sample(account.getTrackingAttributes),
  sample(account.fetchAccountUserDetails),
  sample(account.changePassword, () => {
    // The old password must be the current one. After this sample has run, a second run on the
    // same company is refused.
    return { old_pwd: demoPassword, new_pwd: 'better together', confirmed_pwd: 'better together' };
  }),
  sample(account.updateLanguagePreference, () => AppLanguage.pt),
  sample(account.checkOnboardingStatus),
  sample(account.sendLoginLinkMail),
  sample(account.fetchStoreLandingPage),
  sample(account.fetchLinkedinAuthStatus, connected),
  sample(account.disableLinkedinAuth),
  sample(account.postOnLinkedin, (scene) => {
    // Connects the account first, so that this sample does not depend on the status sample having
    // run before it.
    connected(scene);
    const postId = posts(scene.company).all[0]?.id ?? '';
    return { postId, message: 'Look at this!', address: 'https://fernhill.example' };
  }),

  // awards
  sample(awards.fetchNominations, () => firstPage(undefined)),
  sample(awards.fetchNominationDetails, findings.waitingNomination),
  sample(awards.updateNomination, (scene) => {
    const appreciation_id = findings.waitingNomination(scene);
    return { appreciation_id, approver_message: 'Not yet.', approver_status: '2' };
  }),
  sample(awards.createRollbackRequest, (scene) => {
    // Uses an award that was already given, whereas the samples around it use a nomination that
    // still waits.
    return {
      nominationId: findings.givenAward(scene),
      reason: 'A mix-up of names.',
      approverId: '1',
    };
  }),
  sample(awards.fetchPredefinedApproverComments, findings.waitingNomination),
  sample(awards.fetchNextLevelApprovers, findings.waitingNomination),
  sample(awards.fetchSuperAdmins),
  sample(awards.searchNominators, () => 'ribeiro'),
  sample(awards.fetchAwardFilters),
  sample(awards.fetchCoreValueFilters),
  sample(awards.fetchBudgetAwards),
  sample(awards.fetchCoreValues, () => firstPage(undefined)),
  sample(awards.fetchBadges, () => 'own'),

  // budgets
  sample(budgets.getBudgetList, () => 0),
  sample(budgets.getGeneralBudget, ({ user }) => user.id),
  sample(budgets.getSpecificBudget, findings.ownBudget),
  sample(budgets.getBudgetCoOwners, findings.ownBudget),
  sample(budgets.getSelectedBudgets, findings.ownBudget),
  sample(budgets.fetchBudgetListByAwardId, (scene) => {
    return { awardId: 'award-spotlight', nominationId: findings.waitingNomination(scene) };
  }),
  sample(budgets.createBudget, () => budgetForm),
  sample(budgets.updateBudget, (scene) => ({ ...budgetForm, budgetId: findings.ownBudget(scene) })),
  sample(budgets.deleteBudget, findings.ownBudget),
  sample(budgets.getBudgetRequestList),
  sample(budgets.getRequestsFromYou),
  sample(budgets.requestPoints, (scene) => {
    return { budgetId: findings.sharedBudget(scene), reason: 'For the film crew.' };
  }),
  sample(budgets.requestPointsFrom, (scene) => {
    // An entity id is the word entity, a hyphen and the id of the person. Both must name the same
    // person.
    const [userId, entityId] = ['1', 'entity-1'];
    return { budgetId: findings.ownBudget(scene), reason: 'For the launch.', userId, entityId };
  }),
  sample(budgets.approveBudgetRequest, (scene) => {
    // The points must fit into Maya's own share of the budget, or the backend refuses. It also
    // refuses a request that was approved before, so the id is looked up when the sample runs.
    return {
      requestId: findings.budgetRequest(scene),
      budgetId: findings.ownBudget(scene),
      points: 50,
    };
  }),
  sample(budgets.declineBudgetRequest, (scene) => {
    return { requestId: findings.budgetRequest(scene), reason: '' };
  }),

  // home
  sample(home.fetchAppStartUpData),
  sample(home.fetchMobileAclAccess),
  sample(home.getSideMenu),
  sample(home.getHomeConfiguration),
  sample(home.fetchCelebrations, () => 1),
  sample(home.fetchInboxRecommendations, () => ({ dismissed: false })),
  sample(home.fetchQuickLinkList, () => firstPage('time')),

  // leaderboard
  sample(leaderboard.fetchFilters),
  sample(leaderboard.fetchEventList),
  sample(leaderboard.fetchMonthlyWinners, lastQuarter),
  sample(leaderboard.fetchCurrentMonthWinners, lastQuarter),
  sample(leaderboard.getOverallLeaderboard, () => firstPage({ filter_department_id: ['1'] })),
  sample(leaderboard.fetchLoggedInUser),

  // notifications
  sample(notifications.fetchUnviewedCount, ({ company, user }) => {
    // Returns no input. It is here for its effect: it marks Maya's notices as not viewed, so that
    // the operation has something to count.
    const ids = notices(company)
      .of(user)
      .map(({ id }) => id);
    notices(company).mark('viewed', user, ids, false);
  }),
  sample(notifications.getNotifications, () => firstPage(undefined)),
  sample(notifications.fetchNotifications, () => 1),
  sample(notifications.getRecommendations, () => {
    return firstPage({ fromDate: Date.now(), dismissed: false });
  }),
  sample(notifications.fetchRecommendationCount),
  sample(notifications.updateNotificationData, (scene) => [findings.notice(scene)], {
    isEmpty: true,
  }),
  sample(notifications.updateReadStatus, (scene) => ({ id: findings.notice(scene), isRead: true })),
  sample(notifications.updateNotificationStatus, ({ company, user }) => {
    // Takes the first recommendation that is not archived, as the operation is meant to move it
    // out of that list. Only the id is filled in. If there is none, the id stays undefined.
    const [advice] = notices(company).recommendations(user, { areArchived: false });
    return new DatumNotification({ id: advice?.id });
  }),
  sample(notifications.markAllNotificationsRead),
  sample(notifications.deleteAllNotifications),
  sample(notifications.updateInternalTracking, () => ({ link: 'home/leaderboard', params: {} })),
  sample(notifications.updateFcmToken, () => ({ fcmToken: 'token' })),

  // orders
  sample(orders.fetchOrderHistory, () => ''),
  sample(orders.fetchOrderDetails, findings.giftCardOrder),
  sample(orders.fetchVoucherDetails, (scene) => {
    // The order must contain gift cards, because others have no voucher to show.
    return { orderId: findings.giftCardOrder(scene), timestamp: '1', hash: 'f'.repeat(64) };
  }),
  sample(orders.resendVoucherMail, findings.giftCardOrder),

  // points
  sample(points.fetchPointsHistory, () => firstPage(undefined)),
  sample(points.getEmployeeList, () => firstPage('ribeiro')),
  sample(points.addPoints, (scene) => {
    // A positive number of points adds to the person's share; a negative one would take points
    // back.
    const budgetId = findings.ownBudget(scene);
    return { budgetId, fromBudgetId: budgetId, points: 100, userId: '1', entityId: 'entity-1' };
  }),
  sample(points.removeCoOwner, ({ company, user }) => {
    // Reads the budget itself and not only its id, because the input also needs somebody who
    // shares it.
    const [budget] = allBudgets(company).of(user);
    // Falls back to 0 if Maya has no budget or shares it with nobody. The input then names
    // entity-0.
    const [userId = 0] = budget?.coOwnerIds ?? [];
    // The balance need not match what the co-owner holds: the backend returns the whole share even
    // when 0 is sent.
    const person = { userId: String(userId), entityId: `entity-${userId}`, balance: 400 };
    return { budgetId: budget?.id ?? 0, ...person };
  }),
  sample(points.addPointsFromGeneralBudget, (scene) => {
    // A general budget goes by the id of its owner, so the user's id stands where other budgets
    // have their own.
    return { budgetId: findings.ownBudget(scene), fromBudgetId: scene.user.id, points: 10 };
  }),

  // surveys
  sample(surveys.fetchSurveyDescription, findings.openSurvey),
  sample(surveys.getSurveyQuestions, (scene) => firstPage(findings.openSurvey(scene))),

  // people
  sample(people.searchEmployees, () => firstPage('')),
];
