import { dayText } from '#/core/format/dates';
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
import { daysBefore } from '../company/company';
import { linkedin } from '../company/linkedin';
import { notifications as notices } from '../company/notifications/notifications';
import { posts } from '../company/posts/posts';
import * as feedExamples from '../examples/feed';
import * as examples from '../examples/rewards';
import type { Scene } from '../examples/scene';

interface Sample {
  readonly operation: unknown;
  readonly inputFor: (scene: Scene) => unknown;
  readonly file?: string;
  /** Whether the local backend returns an empty result. */
  readonly isEmpty?: boolean;
}

function sample<I, R, T>(
  operation: Operation<I, R, T>,
  inputFor: (scene: Scene) => I = () => undefined as I,
  more: Pick<Sample, 'file' | 'isEmpty'> = {},
): Sample {
  return { operation, inputFor, ...more };
}

const firstPage = <I>(input: I): PageRequest<I> => ({ input, offset: 0, page: 0 });

const connected = ({ company, user }: Scene) => linkedin(company).add(user.id);

const budgetForm = {
  name: 'Onboarding',
  description: 'For everybody who shows a new colleague around.',
  startDate: '2030/01/01',
  endDate: '2030/12/31',
  hasValidity: true,
  awardIds: ['award-spotlight'],
};

const lastQuarter = ({ company }: Scene) => ({
  startDate: dayText(daysBefore(company, 91)),
  endDate: dayText(company.founded),
  filterMap: {},
});

const aText = (text: string) => {
  return { body: feedExamples.body(text), tags: [], groupTag: false, authUploads: [] };
};

const groupForm = {
  groupName: 'Night Owls',
  description: 'For those who are awake anyway.',
  groupType: 'closed',
  feedVisible: true,
};

const picture = 'data:image/png;base64,iVBORw0KGgo=#/picture.png';

/** A valid input for each operation of the app. */
export const samples: readonly Sample[] = [
  sample(account.getUserDetails),
  sample(account.getTrackingAttributes),
  sample(account.fetchAccountUserDetails),
  sample(account.changePassword, () => {
    return { old_pwd: demoPassword, new_pwd: 'better together', confirmed_pwd: 'better together' };
  }),
  sample(account.updateLanguagePreference, () => AppLanguage.pt),
  sample(account.checkOnboardingStatus),
  sample(account.sendLoginLinkMail),
  sample(account.fetchStoreLandingPage),
  sample(account.fetchLinkedinAuthStatus, connected),
  sample(account.disableLinkedinAuth),
  sample(account.postOnLinkedin, (scene) => {
    connected(scene);
    const postId = posts(scene.company).all[0]?.id ?? '';
    return { postId, message: 'Look at this!', address: 'https://fernhill.example' };
  }),

  sample(awards.fetchNominations, () => firstPage(undefined)),
  sample(awards.fetchNominationDetails, examples.waitingNomination),
  sample(awards.approveNomination, (scene) => {
    const id = examples.waitingNomination(scene);
    const nextApproverId = examples.nextApprover(scene);
    return { nomination: new NominationDetailsDomain({ id }), message: 'Yes!', nextApproverId };
  }),
  sample(awards.declineNomination, (scene) => {
    const id = examples.waitingNomination(scene);
    return { nomination: new NominationDetailsDomain({ id }), message: 'Not yet.' };
  }),
  sample(awards.createRollbackRequest, (scene) => {
    return {
      nominationId: examples.givenAward(scene),
      reason: 'A mix-up of names.',
      approverId: '1',
    };
  }),
  sample(awards.fetchPredefinedApproverComments, examples.waitingNomination),
  sample(awards.fetchNextLevelApprovers, examples.waitingNomination),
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
  sample(budgets.fetchBudgetListByAwardId, (scene) => {
    return { awardId: 'award-spotlight', nominationId: examples.waitingNomination(scene) };
  }),
  sample(budgets.createBudget, () => budgetForm),
  sample(budgets.updateBudget, (scene) => ({ ...budgetForm, budgetId: examples.ownBudget(scene) })),
  sample(budgets.deleteBudget, examples.ownBudget),
  sample(budgets.getBudgetRequestList),
  sample(budgets.getRequestsFromYou),
  sample(budgets.requestPoints, (scene) => {
    return { budgetId: examples.sharedBudget(scene), reason: 'For the film crew.' };
  }),
  sample(budgets.requestPointsFrom, (scene) => {
    const [userId, entityId] = ['1', 'entity-1'];
    return { budgetId: examples.ownBudget(scene), reason: 'For the launch.', userId, entityId };
  }),
  sample(budgets.approveBudgetRequest, (scene) => {
    return {
      requestId: examples.budgetRequest(scene),
      budgetId: examples.ownBudget(scene),
      points: 50,
    };
  }),
  sample(budgets.declineBudgetRequest, (scene) => {
    return { requestId: examples.budgetRequest(scene), reason: '' };
  }),

  sample(comments.fetchComments, (scene) => firstPage(feedExamples.livelyPost(scene).id)),
  sample(comments.createComment, (scene) => ({
    ...aText('Well said!'),
    postId: feedExamples.livelyPost(scene).id,
    attachments: [feedExamples.gif],
    thumbnail: {},
  })),
  sample(comments.editComment, (scene) => ({
    ...aText('Better said.'),
    ...feedExamples.ownComment(scene),
    thumbnail: {},
    keptAttachments: [feedExamples.gif],
    attachments: [],
  })),
  sample(comments.deleteComment, feedExamples.ownComment),
  sample(comments.getClapUsers, (scene) => firstPage(feedExamples.livelyPost(scene).id)),
  sample(comments.clapOnPost, (scene) => {
    return { postId: feedExamples.livelyPost(scene).id, clap: true };
  }),
  sample(comments.clapOnComment, (scene) => {
    const { id: postId, comments } = feedExamples.livelyPost(scene);
    return { postId, commentId: comments[0]?.id ?? '', clap: true };
  }),

  sample(feed.getFeeds, (scene) => firstPage(feedExamples.ledGroup(scene).id)),
  sample(feed.getRelevantFeeds, () => firstPage({ isRecommended: true })),
  sample(feed.fetchFeedPost, (scene) => feedExamples.livelyPost(scene).id),
  sample(feed.createPost, (scene) => ({
    ...aText('Good morning!'),
    groupId: feedExamples.ledGroup(scene).id,
    thumbnail: {},
    attachments: [feedExamples.gif],
  })),
  sample(feed.editPost, (scene) => {
    const { id: postId, groupId } = feedExamples.ownPost(scene);
    const media = { thumbnail: {}, attachments: [], keptAttachments: [feedExamples.gif] };
    return { ...aText('Good evening!'), ...media, postId, groupId };
  }),
  sample(feed.deletePost, (scene) => feedExamples.ownPost(scene).id),
  sample(feed.reportAbuse, (scene) => {
    return { postId: feedExamples.livelyPost(scene).id, message: 'This is not kind.' };
  }),

  sample(groups.searchGroups, () => firstPage({ joined: true, searchTerm: 'design' })),
  sample(groups.fetchCreateGroupAccess),
  sample(groups.fetchGroupMenuList),
  sample(groups.fetchGroupDetails, () => ''),
  sample(groups.fetchGroupRights, () => ''),
  sample(groups.fetchGroup, (scene) => feedExamples.ledGroup(scene).id),
  sample(groups.fetchMemberPermission, (scene) => feedExamples.ledGroup(scene).id),
  sample(groups.updateMemberSettings, (scene) => ({
    groupId: feedExamples.ledGroup(scene).id,
    adminControlPost: true,
    adminControlComment: true,
    memberControlPost: false,
    memberControlComment: true,
  })),
  sample(groups.joinGroup, (scene) => feedExamples.openGroup(scene).id),
  sample(groups.archiveGroup, (scene) => feedExamples.ledGroup(scene).id),
  sample(groups.leaveGroup, (scene) => feedExamples.ledGroup(scene).id),
  sample(groups.fetchGroupMembers, (scene) => firstPage(feedExamples.ledGroup(scene).id)),
  sample(groups.makeAdmin, (scene) => feedExamples.memberOf(scene, false)),
  sample(groups.revokeAdmin, (scene) => feedExamples.memberOf(scene, true)),
  sample(groups.removeMember, (scene) => feedExamples.memberOf(scene, false)),
  sample(groups.searchEmployeesToInvite, () => ({ searchTerm: 'a', excludedIds: [1, 2] })),
  sample(groups.addMembers, (scene) => {
    return { groupId: feedExamples.ledGroup(scene).id, groupMembers: '1,300' };
  }),
  sample(groups.fetchPendingRequests, (scene) => feedExamples.ledGroup(scene).id),
  sample(groups.fetchPendingUsers, (scene) => feedExamples.ledGroup(scene).id),
  sample(groups.approveOrRejectRequest, (scene) => {
    const { id: groupId, joinRequests } = feedExamples.ledGroup(scene);
    return { groupId, userId: String([...joinRequests][0]), action: 'approve' as const };
  }),
  sample(groups.createGroup, () => ({ ...groupForm, groupIcon: feedExamples.gif.src })),
  sample(groups.createGroupWithIcon, () => groupForm, { file: picture }),
  sample(groups.updateGroup, (scene) => {
    const { id: groupId } = feedExamples.ledGroup(scene);
    return { ...groupForm, groupId, groupIcon: feedExamples.gif.src };
  }),
  sample(
    groups.updateGroupWithIcon,
    (scene) => ({ ...groupForm, groupId: feedExamples.ledGroup(scene).id }),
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
    const ids = notices(company)
      .of(user)
      .map(({ id }) => id);
    notices(company).mark('viewed', user, ids, false);
  }),
  sample(notifications.getNotifications, () => firstPage(undefined)),
  sample(notifications.fetchNotifications, () => 1),
  sample(notifications.getRecommendations, () => firstPage({ dismissed: false })),
  sample(notifications.fetchRecommendationCount),
  sample(notifications.updateNotificationData, (scene) => [examples.notice(scene)], {
    isEmpty: true,
  }),
  sample(notifications.updateReadStatus, (scene) => ({ id: examples.notice(scene), isRead: true })),
  sample(notifications.updateNotificationStatus, ({ company, user }) => {
    const [advice] = notices(company).recommendations(user, { areArchived: false });
    return new DatumNotification({ id: advice?.id });
  }),
  sample(notifications.markAllNotificationsRead),
  sample(notifications.deleteAllNotifications),
  sample(notifications.updateInternalTracking, () => ({ link: 'home/leaderboard', params: {} })),
  sample(notifications.updateFcmToken, () => ({ fcmToken: 'token' })),

  sample(orders.fetchOrderHistory, () => ''),
  sample(orders.fetchOrderDetails, examples.giftCardOrder),
  sample(orders.fetchVoucherDetails, (scene) => {
    return { orderId: examples.giftCardOrder(scene), timestamp: '1', hash: 'f'.repeat(64) };
  }),
  sample(orders.resendVoucherMail, examples.giftCardOrder),

  sample(points.fetchPointsHistory, () => firstPage(undefined)),
  sample(points.getEmployeeList, () => firstPage('ribeiro')),
  sample(points.addPoints, (scene) => {
    const move = { budgetId: examples.ownBudget(scene), fromBudgetId: String(scene.user.id) };
    return { ...move, points: 100, userId: '1', entityId: 'entity-1' };
  }),
  sample(points.sharePoints, (scene) => {
    const budgetId = String(examples.ownBudget(scene));
    return { budgetId, points: 100, userId: '1', entityId: 'entity-1' };
  }),
  sample(points.removeCoOwner, ({ company, user }) => {
    const [budget] = allBudgets(company).of(user);
    const [userId = 0] = budget?.coOwnerIds ?? [];
    const person = { userId: String(userId), entityId: `entity-${userId}`, balance: 400 };
    return { budgetId: budget?.id ?? 0, ...person };
  }),
  sample(points.addPointsFromGeneralBudget, (scene) => {
    return { budgetId: examples.ownBudget(scene), fromBudgetId: String(scene.user.id), points: 10 };
  }),

  sample(polls.getPoll, (scene) => feedExamples.openPoll(scene).poll.id),
  sample(polls.answerPoll, (scene) => {
    const { id: postId, poll } = feedExamples.openPoll(scene);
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
    return { text: '', userIds: [btoa(String(user.id))], groupIds: [] };
  }),
  sample(search.searchAttachmentsPostedBy, () => ({ text: 'menu', userIds: [], groupIds: [] })),
  sample(search.searchAttachmentsTaggedOn, () => ({ text: 'img', userIds: [], groupIds: [] })),

  sample(surveys.fetchSurveyDescription, examples.openSurvey),
  sample(surveys.getSurveyQuestions, (scene) => firstPage(examples.openSurvey(scene))),

  sample(people.searchEmployees, () => firstPage('')),
  sample(people.searchEmployeesToMention, (scene) => {
    return { groupId: feedExamples.ledGroup(scene).id, searchTerm: 'tom' };
  }),
  sample(people.fetchOrgHierarchy, ({ user }) => String(user.id)),
  sample(people.fetchAdminUserProfile),
];
