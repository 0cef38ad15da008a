/*
 * Pairs operations of the app with functions that compute a valid input for them, so that a caller
 * can go through one list and run each operation against the local backend. `sample` checks every
 * pair while its types are still known and then erases them, which lets pairs of different types
 * share an array. Nothing is looked up until a caller passes an example context, so ids fit the
 * company and user of that context. Some input functions also change the company's data to prepare
 * their operation. They therefore have to run before the operation is sent, and with the company
 * that will answer it.
 */
import { isoDay } from '#/core/format/dates';
import type { Operation, PageRequest } from '#/core/operations/operation';
import * as account from '#/models/account/operations';
import * as awards from '#/models/awards/operations';
import { NominationDetailsDomain } from '#/models/awards/records';
import * as budgets from '#/models/budgets/operations';
import * as comments from '#/models/comments/operations';
import * as feed from '#/models/feed/operations';
import * as groups from '#/models/groups/operations';
import * as home from '#/models/home/operations';
import { AppLanguage } from '#/models/language';
import * as leaderboard from '#/models/leaderboard/operations';
import * as media from '#/models/media/operations';
import * as notifications from '#/models/notifications/operations';
import { DatumNotification } from '#/models/notifications/records';
import * as orders from '#/models/orders/operations';
import * as people from '#/models/people/operations';
import * as points from '#/models/points/operations';
import * as polls from '#/models/polls/operations';
import * as profile from '#/models/profile/operations';
import * as search from '#/models/search/operations';
import * as surveys from '#/models/surveys/operations';
import { demoPassword } from '../company/accounts';
import { budgets as allBudgets } from '../company/budgets/budgets';
import { daysBeforeStart } from '../company/company';
import { linkedinUsers } from '../company/linkedin';
import { notifications as notices } from '../company/notifications/notifications';
import { posts } from '../company/posts/posts';
import type { ExampleContext } from '../examples/example-context';
import * as feedExamples from '../examples/feed';
import * as examples from '../examples/rewards';

/**
 * A pair without its types. Since both the operation and the result of `inputFor` are unknown
 * here, the compiler can't tell any more whether they belong together. Build entries with
 * `sample`, which checks that first.
 */
interface Sample {
  readonly operation: unknown;
  /**
   * A function and not a value, because ids depend on the context. Calling it can have effects:
   * the samples for LinkedIn and for the count of unviewed notifications change the company's
   * data.
   */
  readonly inputFor: (context: ExampleContext) => unknown;
  /**
   * Goes with the input of operations that upload something, in the format of `picture` below.
   * Other samples leave it out.
   */
  readonly file?: string;
  /** Whether the local backend returns an empty result. */
  readonly isEmpty?: boolean;
}

/**
 * Ties the operation to its input through `I`, so an input that no longer fits its operation fails
 * to compile. The default input is `undefined`, and its cast silences that check: an operation
 * that needs an input also compiles without one. Passing `undefined` for `inputFor` selects this
 * default too, as the upload samples do to reach the third parameter.
 */
function sample<I, R, T>(
  operation: Operation<I, R, T>,
  inputFor: (context: ExampleContext) => I = () => undefined as I,
  options: Pick<Sample, 'file' | 'isEmpty'> = {},
): Sample {
  // Options are spread at the top level, so that callers read `file` and `isEmpty` directly from
  // the sample. If they are left out, both stay undefined.
  return { operation, inputFor, ...options };
}

/**
 * Wraps the input of an operation that loads its results in pages. Both `offset` and `page` start
 * at 0, so the request means the beginning of the list whichever of the two is read.
 */
const firstPage = <I>(input: I): PageRequest<I> => ({ input, offset: 0, page: 0 });

/**
 * Used for its effect: it adds the user to the company's LinkedIn users. As the input function of
 * `fetchLinkedinAuthStatus`, it also passes on whatever `add` returns, while `postOnLinkedin`
 * ignores that value.
 */
const connectedAccount = ({ company, user }: ExampleContext) => linkedinUsers(company).add(user.id);

/**
 * Shared by the samples that create and update a budget; the update adds a `budgetId`. The dates
 * are fixed, unlike those of `lastQuarter`, which follow the company.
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
 * Both ends come from the company and not from today's date, so the range keeps matching the
 * company's data whenever the samples run. It spans 91 days, which is 13 whole weeks.
 */
const lastQuarter = ({ company }: ExampleContext) => ({
  startDate: isoDay(daysBeforeStart(company, 91)),
  endDate: isoDay(company.founded),
  filterMap: {},
});

/**
 * The fields that posts and comments have in common. Callers spread this first and then add ids
 * and media, so a field of the same name that is spread later wins.
 */
const sampleText = (text: string) => {
  // Each call creates new arrays, so samples can't affect each other through them.
  return { body: feedExamples.body(text), tags: [], groupTag: false, authUploads: [] };
};

/**
 * Four samples build on this form. Those that send the icon as a file pass `picture` as an option,
 * and the other two add a `groupIcon`. Both updates also add the `groupId`.
 */
const groupForm = {
  groupName: 'Night Owls',
  description: 'For those who are awake anyway.',
  groupType: 'closed',
  feedVisible: true,
};

/**
 * The part after `#` is the fragment of the URL. It doesn't belong to the data, so it can carry a
 * file name without changing the content.
 */
const picture = 'data:image/png;base64,iVBORw0KGgo=#/picture.png';

/** A valid input for each operation of the app. */
export const samples: readonly Sample[] = [
  sample(account.getUserDetails),
  sample(account.getTrackingAttributes),
  sample(account.fetchAccountUserDetails),
  sample(account.changePassword, () => {
    // The old password is taken from the backend's accounts, so this input stays valid if the demo
    // password changes. The new one has to be given twice, with equal values.
    return { old_pwd: demoPassword, new_pwd: 'better together', confirmed_pwd: 'better together' };
  }),
  sample(account.updateLanguagePreference, () => AppLanguage.pt),
  sample(account.checkOnboardingStatus),
  sample(account.sendLoginLinkMail),
  sample(account.fetchStoreLandingPage),
  sample(account.fetchLinkedinAuthStatus, connectedAccount),
  sample(account.disableLinkedinAuth),
  sample(account.postOnLinkedin, (context) => {
    // Connects the user here instead of relying on an earlier sample. In list order,
    // `disableLinkedinAuth` comes right before this one, so an earlier connection can't be counted
    // on.
    connectedAccount(context);
    // A company without posts results in an empty id, not in an exception.
    const postId = posts(context.company).all[0]?.id ?? '';
    return { postId, message: 'Look at this!', url: 'https://fernhill.example' };
  }),

  sample(awards.fetchNominations, () => firstPage(undefined)),
  sample(awards.fetchNominationDetails, examples.pendingNominationId),
  sample(awards.approveNomination, (context) => {
    // Both lookups use the same context, so the nomination and its next approver come from the
    // same company.
    const id = examples.pendingNominationId(context);
    const nextApproverId = examples.nextApprover(context);
    // The operation takes a whole nomination, but only its id is set. If the operation starts to
    // read other fields, they have to be filled in here and in the sample for declining.
    return { nomination: new NominationDetailsDomain({ id }), message: 'Yes!', nextApproverId };
  }),
  sample(awards.declineNomination, (context) => {
    const id = examples.pendingNominationId(context);
    return { nomination: new NominationDetailsDomain({ id }), message: 'Not yet.' };
  }),
  sample(awards.createRollbackRequest, (context) => {
    // A rollback concerns an award that has been given, so the id comes from `givenAward` and not
    // from the pending nomination that the neighbouring samples use.
    return {
      nominationId: examples.givenAward(context),
      reason: 'A mix-up of names.',
      approverId: '1',
    };
  }),
  sample(awards.fetchPredefinedApproverComments, examples.pendingNominationId),
  sample(awards.fetchNextLevelApprovers, examples.pendingNominationId),
  sample(awards.fetchSuperAdmins),
  sample(awards.searchNominators, () => 'ribeiro'),
  sample(awards.fetchAwardFilters),
  sample(awards.fetchCoreValueFilters),
  sample(awards.fetchBudgetAwards),
  sample(awards.fetchCoreValues, () => firstPage(undefined)),
  sample(awards.fetchBadges, () => 'own'),

  sample(budgets.getBudgetList, () => 0),
  sample(budgets.getGeneralBudget, () => 1),
  sample(budgets.getSpecificBudget, examples.ownBudget),
  sample(budgets.getBudgetCoOwners, examples.ownBudget),
  sample(budgets.getSelectedBudgets, examples.ownBudget),
  sample(budgets.fetchBudgetListByAwardId, (context) => {
    // The award is the one that `budgetForm` lists. Both are literals, so change them together.
    return { awardId: 'award-spotlight', nominationId: examples.pendingNominationId(context) };
  }),
  sample(budgets.createBudget, () => budgetForm),
  sample(budgets.updateBudget, (context) => ({
    ...budgetForm,
    budgetId: examples.ownBudget(context),
  })),
  sample(budgets.deleteBudget, examples.ownBudget),
  sample(budgets.getBudgetRequestList),
  sample(budgets.getRequestsFromYou),
  sample(budgets.requestPoints, (context) => {
    return { budgetId: examples.sharedBudget(context), reason: 'For the film crew.' };
  }),
  sample(budgets.requestPointsFrom, (context) => {
    // The two ids describe one person: user 1 has the entity `entity-1`. `removeCoOwner` below
    // builds its entity id by the same pattern.
    const [userId, entityId] = ['1', 'entity-1'];
    return { budgetId: examples.ownBudget(context), reason: 'For the launch.', userId, entityId };
  }),
  sample(budgets.approveBudgetRequest, (context) => {
    return {
      requestId: examples.budgetRequest(context),
      budgetId: examples.ownBudget(context),
      points: 50,
    };
  }),
  sample(budgets.declineBudgetRequest, (context) => {
    // The empty reason covers declining a request without an explanation.
    return { requestId: examples.budgetRequest(context), reason: '' };
  }),

  sample(comments.fetchComments, (context) => firstPage(feedExamples.popularPost(context).id)),
  sample(comments.createComment, (context) => ({
    ...sampleText('Well said!'),
    postId: feedExamples.popularPost(context).id,
    attachments: [feedExamples.gif],
    thumbnail: {},
  })),
  sample(comments.editComment, (context) => ({
    ...sampleText('Better said.'),
    ...feedExamples.ownComment(context),
    thumbnail: {},
    keptAttachments: [feedExamples.gif],
    attachments: [],
  })),
  sample(comments.deleteComment, feedExamples.ownComment),
  sample(comments.getClapUsers, (context) => firstPage(feedExamples.popularPost(context).id)),
  sample(comments.clapOnPost, (context) => {
    return { postId: feedExamples.popularPost(context).id, clap: true };
  }),
  sample(comments.clapOnComment, (context) => {
    // The post and the comment come from one lookup, so that the comment belongs to the post.
    // Inside this function, `comments` is the post's list and hides the imported module of that
    // name. A post without comments results in an empty comment id.
    const { id: postId, comments } = feedExamples.popularPost(context);
    return { postId, commentId: comments[0]?.id ?? '', clap: true };
  }),

  sample(feed.getFeeds, (context) => firstPage(feedExamples.administeredGroup(context).id)),
  sample(feed.getRelevantFeeds, () => firstPage({ isRecommended: true })),
  sample(feed.fetchFeedPost, (context) => feedExamples.popularPost(context).id),
  sample(feed.createPost, (context) => ({
    ...sampleText('Good morning!'),
    groupId: feedExamples.administeredGroup(context).id,
    thumbnail: {},
    attachments: [feedExamples.gif],
  })),
  sample(feed.editPost, (context) => {
    const { id: postId, groupId } = feedExamples.ownPost(context);
    // The gif is listed as kept, not as new, so the edit has no new attachments. Inside this
    // function, `media` hides the imported module of that name.
    const media = { thumbnail: {}, attachments: [], keptAttachments: [feedExamples.gif] };
    return { ...sampleText('Good evening!'), ...media, postId, groupId };
  }),
  sample(feed.deletePost, (context) => feedExamples.ownPost(context).id),
  sample(feed.reportAbuse, (context) => {
    return { postId: feedExamples.popularPost(context).id, message: 'This is not kind.' };
  }),

  sample(groups.searchGroups, () => firstPage({ joined: true, searchTerm: 'design' })),
  sample(groups.fetchCreateGroupAccess),
  sample(groups.fetchGroupMenuList),
  sample(groups.fetchGroupDetails, () => ''),
  sample(groups.fetchGroupRights, () => ''),
  sample(groups.fetchGroup, (context) => feedExamples.administeredGroup(context).id),
  sample(groups.fetchMemberPermission, (context) => feedExamples.administeredGroup(context).id),
  sample(groups.updateMemberSettings, (context) => ({
    groupId: feedExamples.administeredGroup(context).id,
    adminControlPost: true,
    adminControlComment: true,
    memberControlPost: false,
    memberControlComment: true,
  })),
  sample(groups.joinGroup, (context) => feedExamples.publicGroup(context).id),
  sample(groups.archiveGroup, (context) => feedExamples.administeredGroup(context).id),
  sample(groups.leaveGroup, (context) => feedExamples.administeredGroup(context).id),
  sample(groups.fetchGroupMembers, (context) =>
    firstPage(feedExamples.administeredGroup(context).id),
  ),
  sample(groups.makeAdmin, (context) => feedExamples.memberOf(context, false)),
  sample(groups.revokeAdmin, (context) => feedExamples.memberOf(context, true)),
  sample(groups.removeMember, (context) => feedExamples.memberOf(context, false)),
  sample(groups.searchEmployeesToInvite, () => ({ searchTerm: 'a', excludedIds: [1, 2] })),
  sample(groups.addMembers, (context) => {
    // Two ids in one comma-separated string, 1 and 300, and not the number 1300.
    return { groupId: feedExamples.administeredGroup(context).id, groupMembers: '1,300' };
  }),
  sample(groups.fetchPendingRequests, (context) => feedExamples.administeredGroup(context).id),
  sample(groups.fetchPendingUsers, (context) => feedExamples.administeredGroup(context).id),
  sample(groups.approveOrRejectRequest, (context) => {
    // The group must have at least one open request. With none, the first element would be
    // undefined and `String` would turn it into the text "undefined".
    const { id: groupId, joinRequests } = feedExamples.administeredGroup(context);
    // The requests are spread into an array to reach the first one by index. `as const` keeps the
    // action a literal type instead of widening it to any string.
    return { groupId, userId: String([...joinRequests][0]), action: 'approve' as const };
  }),
  sample(groups.createGroup, () => ({ ...groupForm, groupIcon: feedExamples.gif.src })),
  sample(groups.createGroupWithIcon, () => groupForm, { file: picture }),
  sample(groups.updateGroup, (context) => {
    const { id: groupId } = feedExamples.administeredGroup(context);
    return { ...groupForm, groupId, groupIcon: feedExamples.gif.src };
  }),
  sample(
    groups.updateGroupWithIcon,
    (context) => ({ ...groupForm, groupId: feedExamples.administeredGroup(context).id }),
    { file: picture },
  ),

  sample(home.fetchAppStartUpData),
  sample(home.fetchMobileAclAccess),
  sample(home.getSideMenu),
  sample(home.getHomeConfiguration),
  sample(home.fetchCelebrations, () => 1),
  sample(home.fetchRecommendedForYou, () => ({ dismissed: false })),
  sample(home.fetchQuickLinkList, () => firstPage('time')),

  sample(leaderboard.fetchFilters),
  sample(leaderboard.fetchEventList),
  sample(leaderboard.fetchMonthlyWinners, lastQuarter),
  sample(leaderboard.fetchCurrentMonthWinners, lastQuarter),
  sample(leaderboard.getOverallLeaderboard, () => firstPage({ filter_department_id: ['1'] })),
  sample(leaderboard.fetchLoggedInUser),

  sample(media.fetchGifs, () => firstPage('party')),
  sample(media.uploadAttachment, undefined, { file: picture }),
  sample(media.getThumbnail, () => 'www.example.com/how-to-write-less'),
  sample(media.fetchSignedVideoUrl, feedExamples.storedVideo),
  sample(media.fetchVideoUploadUrl, () => ({ contentType: 'video/mp4', fileName: 'film.mp4' })),

  sample(notifications.fetchUnviewedCount, ({ company, user }) => {
    // Collects the ids of all notifications that are listed for the user, whether viewed or not.
    const ids = notices(company)
      .listFor(user)
      .map(({ id }) => id);
    // Marks them as not viewed, so that there is something to count even if an earlier sample has
    // marked them as viewed. The function returns nothing, so the operation's input is undefined.
    notices(company).mark('viewed', user, ids, false);
  }),
  sample(notifications.getNotifications, () => firstPage(undefined)),
  sample(notifications.fetchNotifications, () => 1),
  sample(notifications.getRecommendations, () => firstPage({ dismissed: false })),
  sample(notifications.fetchRecommendationCount),
  sample(notifications.updateNotificationData, (context) => [examples.notice(context)], {
    isEmpty: true,
  }),
  sample(notifications.updateReadStatus, (context) => ({
    id: examples.notice(context),
    isRead: true,
  })),
  sample(notifications.updateNotificationStatus, ({ company, user }) => {
    // Takes the first recommendation that isn't archived. If there is none, the notification is
    // still created, with an undefined id.
    const [advice] = notices(company).recommendations(user, { areArchived: false });
    return new DatumNotification({ id: advice?.id });
  }),
  sample(notifications.markAllNotificationsRead),
  sample(notifications.deleteAllNotifications),
  sample(notifications.updateInternalTracking, () => ({ link: 'home/leaderboard', params: {} })),
  sample(notifications.updateFcmToken, () => ({ fcmToken: 'token' })),

  sample(orders.fetchOrderHistory, () => ''),
  sample(orders.fetchOrderDetails, examples.giftCardOrder),
  sample(orders.fetchVoucherDetails, (context) => {
    return { orderId: examples.giftCardOrder(context), timestamp: '1', hash: 'f'.repeat(64) };
  }),
  sample(orders.resendVoucherMail, examples.giftCardOrder),

  sample(points.fetchPointsHistory, () => firstPage(undefined)),
  sample(points.getEmployeeList, () => firstPage('ribeiro')),
  sample(points.addPoints, (context) => {
    // The points come from a budget that is identified by the user's own id, as text. The
    // receiving budget keeps the type that `ownBudget` returns, whereas `sharePoints` below needs
    // it as a string.
    const transfer = {
      budgetId: examples.ownBudget(context),
      fromBudgetId: String(context.user.id),
    };
    return { ...transfer, points: 100, userId: '1', entityId: 'entity-1' };
  }),
  sample(points.sharePoints, (context) => {
    const budgetId = String(examples.ownBudget(context));
    return { budgetId, points: 100, userId: '1', entityId: 'entity-1' };
  }),
  sample(points.removeCoOwner, ({ company, user }) => {
    // The co-owner has to belong to the budget, so both are read from the user's first budget
    // instead of being fixed.
    const [budget] = allBudgets(company).listFor(user);
    // Falls back to 0 both without a budget and with an empty list of co-owners.
    const [userId = 0] = budget?.coOwnerIds ?? [];
    // Derives both ids from the same number: for co-owner 7, they are "7" and "entity-7".
    const person = { userId: String(userId), entityId: `entity-${userId}`, balance: 400 };
    return { budgetId: budget?.id ?? 0, ...person };
  }),
  sample(points.addPointsFromGeneralBudget, (context) => {
    // Names two budgets and an amount but no person, in contrast to `addPoints`.
    return {
      budgetId: examples.ownBudget(context),
      fromBudgetId: String(context.user.id),
      points: 10,
    };
  }),

  sample(polls.getPoll, (context) => feedExamples.openPoll(context).poll.id),
  sample(polls.answerPoll, (context) => {
    // An answer names the post as well as its poll, so both are taken from a single lookup. The
    // first option is chosen, or an empty id if the poll has none.
    const { id: postId, poll } = feedExamples.openPoll(context);
    return { postId, pollId: poll.id, optionId: poll.options[0]?.id ?? '' };
  }),

  sample(profile.fetchProfileUser, () => ''),
  sample(profile.fetchOwnProfile),
  sample(profile.uploadProfilePicture, undefined, { file: picture }),
  sample(profile.updateProfile, () => ({
    bio: 'Builds things that people like.',
    joindateVisibility: 1,
  })),
  sample(profile.fetchAppreciations, ({ user }) => firstPage(String(user.id))),
  sample(profile.fetchRewardsAndRecognition, () => firstPage('')),
  sample(profile.getUserCreatedPosts, ({ user }) => firstPage(String(user.id))),
  sample(profile.fetchInterestOptions),
  sample(profile.fetchLanguageOptions),
  sample(profile.fetchSkillOptions),

  sample(search.fetchFilterUsers, () => ({ text: 'maya', limit: 5 })),
  sample(search.fetchFilterGroups, () => ''),
  sample(search.fetchRecentSearches),
  sample(search.searchPostsPostedBy, () => ({ text: 'thank', userIds: [], groupIds: [] })),
  sample(search.searchPostsTaggedOn, ({ user }) => {
    // The user id is encoded in Base64 here, while other samples pass it as plain text: 42 becomes
    // "NDI=". With an empty text and no groups, the tagged user is the only criterion.
    return { text: '', userIds: [btoa(String(user.id))], groupIds: [] };
  }),
  sample(search.searchAttachmentsPostedBy, () => ({ text: 'menu', userIds: [], groupIds: [] })),
  sample(search.searchAttachmentsTaggedOn, () => ({ text: 'img', userIds: [], groupIds: [] })),

  sample(surveys.fetchSurveyDescription, examples.openSurvey),
  sample(surveys.getSurveyQuestions, (context) => firstPage(examples.openSurvey(context))),

  sample(people.searchEmployees, () => firstPage('')),
  sample(people.searchEmployeesToMention, (context) => {
    return { groupId: feedExamples.administeredGroup(context).id, searchTerm: 'tom' };
  }),
  sample(people.fetchOrgHierarchy, ({ user }) => String(user.id)),
  sample(people.fetchAdminUserProfile),
];
