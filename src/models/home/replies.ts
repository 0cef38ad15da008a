/*
 * Describes what the home queries send back, from the outer reply down to single cards, events and
 * links. Classes built with `reply` keep their payload below `data`; the two outer classes built
 * with `record` are read without that step. `records.ts` maps the inner records to the models of
 * the page and derives some models' fields from them, so a change to a property here reaches
 * further than the parsing.
 */
import { reply } from '#/core/operations/reply';
import {
  anyValue,
  boolean,
  dateTime,
  day,
  integer,
  list,
  nested,
  shortText,
  string,
} from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * `variablesData` is text, not an object. `fetchRecommendedForYou` sends a variable of the same
 * name as JSON text.
 */
export class Variables extends record('Variables', {
  type: string('type'),
  variablesData: string('variablesData'),
}) {}

/**
 * Names another query for the app to run: `query` and `tag` identify it, and `variables` supplies
 * its type.
 */
export class ParamsDict extends record('ParamsDict', {
  query: string('query'),
  tag: string('tag'),
  variables: nested(Variables, 'variables'),
}) {}

export class ApisRequired extends record('ApisRequired', {
  paramsDict: nested(ParamsDict, 'paramsDict'),
}) {}

/**
 * `apis_required` is a list, so a card can name several queries or none.
 */
export class HomeScreenItem extends record('HomeScreenItem', {
  label: shortText('label'),
  value: string('value'),
  apisRequired: list(ApisRequired, 'apis_required'),
}) {}

/**
 * Used for a menu entry and also for the entries below it. It has no list of its own, so the menu
 * ends at the second level.
 */
export class SubMenuClass extends record('SubMenuClass', {
  label: shortText('label'),
  value: string('value'),
  visibilityType: integer('visibilityType'),
  cta: string('cta'),
}) {}

export class SectionMenu extends record('SectionMenu', {
  data: nested(SubMenuClass, 'data'),
  subMenu: list(SubMenuClass, 'subMenu'),
}) {}

export class NewNavigationDatum extends record('NewNavigationDatum', {
  sectionId: integer('sectionId'),
  sectionName: shortText('sectionName'),
  sectionMenu: list(SectionMenu, 'sectionMenu'),
}) {}

/**
 * `getHomeConfiguration` takes `homeScreenItems` from here, and only if `success` is exactly 1.
 * `navigationData` is left untyped, while `newNavigationData` is described down to its entries.
 */
export class GetConfiguration extends record('GetConfiguration', {
  success: integer('success'),
  welcomeMessage: string('welcomeMessage'),
  customerSupportEmail: string('customer_support_email'),
  homeScreenItems: list(HomeScreenItem, 'homeScreenItems'),
  navigationData: anyValue('navigationData'),
  newNavigationData: list(NewNavigationDatum, 'newNavigationData'),
}) {}

export class GetHomeConfigResponse extends reply(
  'GetHomeConfigResponse',
  'GetHomeConfigResponseData',
  {
    getConfiguration: nested(GetConfiguration, 'getConfiguration'),
  },
) {}

/**
 * Shared by survey invites and recommendations, so a change affects both.
 */
export class SenderDetailsResponse extends record('SenderDetailsResponse', {
  name: shortText('name'),
  profilePic: string('profile_pic'),
}) {}

/**
 * The keys mix both styles, as in `subTitle` and `survey_id`, or even within one key, as in
 * `surveyTitle_required_params`, so copy them exactly. `read` is text here but a number in
 * `Recommendation`.
 */
export class SurveyInvite extends record('SurveyInvite', {
  subTitle: shortText('subTitle'),
  dateCreated: dateTime('date_created'),
  read: string('read'),
  surveyId: string('survey_id'),
  redirect: string('redirect'),
  surveyTitle: shortText('surveyTitle'),
  surveyTitleRequiredParams: string('surveyTitle_required_params'),
  senderDetails: nested(SenderDetailsResponse, 'sender_details'),
}) {}

/**
 * `requireSuccess` needs `success` as a number. If it is missing or not 1, the invites are ignored
 * even when the list is filled.
 */
export class FetchSurveyInvites extends record('FetchSurveyInvites', {
  success: integer('success'),
  surveyInvites: list(SurveyInvite, 'surveyInvites'),
}) {}

export class SurveyInvitesResponse extends reply('SurveyInvitesResponse', 'Data', {
  fetchSurveyInvites: nested(FetchSurveyInvites, 'fetchSurveyInvites'),
}) {}

/**
 * A link in the start-up data, with a `cta`. The links of the separate quick link query are
 * `QuickLinkData` and have other keys.
 */
export class QuickLinksData extends record('QuickLinksData', {
  image: string('image'),
  title: shortText('title'),
  cta: string('cta'),
}) {}

/**
 * Points and amounts are text, so they must be converted before calculating: '10' + '5' gives
 * '105'. The two quarter keys are spelled `quater`, unlike their properties, and have to stay that
 * way to be found.
 */
export class GetAppStartUpData extends record('GetAppStartUpData', {
  success: integer('success'),
  points: string('points'),
  expiringPoints: string('expiringPoints'),
  expiryDate: string('expiry_date'),
  pointsEquivalent: string('points_equivalent'),
  pointsValueCurrency: string('points_value_currency'),
  availableBalance: string('available_balance'),
  thisMonthRewarding: string('this_month_rewarding'),
  lastMonthRewarding: string('last_month_rewarding'),
  thisQuarterRewarding: string('this_quater_rewarding'),
  lastQuarterRewarding: string('last_quater_rewarding'),
  quickLinks: list(QuickLinksData, 'quickLinks'),
}) {}

/**
 * Built with `record` and not `reply`, because `fetchAppStartUpData` asks for the shape
 * 'dataJsonObject' and reads `getAppStartUpData` directly, without a `data` step.
 */
export class AppStartUpResponseData extends record('AppStartUpResponseData', {
  getAppStartUpData: nested(GetAppStartUpData, 'getAppStartUpData'),
}) {}

export class MobileAclAccess extends record('MobileAclAccess', {
  awardAccess: boolean('awardAccess'),
  wishboardAccess: boolean('wishboardAccess'),
  leaderboardAccess: boolean('leaderboardAccess'),
  groupAccess: boolean('groupAccess'),
  budgetAccess: boolean('budgetAccess'),
  rewardStoreAccess: boolean('rewardStoreAccess'),
  orgChartAccess: boolean('orgChartAccess'),
  perksAccess: boolean('perksAccess'),
  videoUploadAccess: boolean('videoUploadAccess'),
  aclMenuList: list(string(), 'acl_menu'),
}) {}

/**
 * Read without a `data` step too, like `AppStartUpResponseData`.
 */
export class MobileAclAccessData extends record('MobileAclAccessData', {
  mobileAclAccess: nested(MobileAclAccess, 'mobileAclAccess'),
}) {}

/**
 * Properties and keys cross here: `label` is read from `menu`, and `value` from `title`. The
 * defaults turn missing texts into empty ones.
 */
export class SideMenu extends record('SideMenu', {
  label: string('menu').withDefault(''),
  value: shortText('title').withDefault(''),
  subText: shortText('subText').withDefault(''),
  cta: string('cta').withDefault(''),
  image: string('image').withDefault(''),
}) {}

/**
 * The list is read from `menuList`. Without it the menu is empty, and a missing `success` becomes
 * 0, which doesn't count as success.
 */
export class GetSideMenu extends record('GetSideMenu', {
  sideMenu: list(SideMenu, 'menuList').withDefault([]),
  success: integer('success').withDefault(0),
}) {}

/**
 * The key carries the ending `NewUi`, as the query in `getSideMenu` does, but the property leaves
 * it out.
 */
export class SideMenuResponse extends reply('SideMenuResponse', 'SideMenuResponseData', {
  getSideMenu: nested(GetSideMenu, 'getSideMenuNewUi'),
}) {}

export class QuickLinkData extends record('QuickLinkData', {
  id: string('_id'),
  linkName: shortText('link_name'),
  linkDescription: shortText('link_description'),
  linkUrl: string('link_url'),
  linkImage: string('link_image'),
}) {}

/**
 * The links stand under a second `data` inside the payload, so their path in the response is
 * `data.fetchQuickLinkList.data`.
 */
export class FetchQuickLinkList extends record('FetchQuickLinkList', {
  success: integer('success').withDefault(0),
  count: integer('count').withDefault(0),
  quickLinkList: list(QuickLinkData, 'data').withDefault([]),
}) {}

export class QuickLinksResponse extends reply('QuickLinksResponse', 'FetchQuickLinkListData', {
  fetchQuickLinkList: nested(FetchQuickLinkList, 'fetchQuickLinkList'),
}) {}

/**
 * The record is registered as 'Event', unlike the class. `years` and `completedYears` are separate
 * keys, and `EventModel` gives a default to the second one.
 */
export class CelebrationEvent extends record('Event', {
  id: string('id'),
  name: shortText('name'),
  email: string('email'),
  designation: shortText('designation'),
  event: string('event'),
  eventDate: day('event_date'),
  profileImage: string('profile_image'),
  years: string('years'),
  appreciate: integer('appreciate'),
  feedId: string('feed_id'),
  groupId: string('group_id'),
  completedYears: string('completedYears'),
}) {}

/**
 * `success` is text, so this payload doesn't fit `requireSuccess`, which expects a number.
 * `fetchCelebrations` goes by whether the payload exists. `newJoiners` is in camel case, unlike
 * the other two lists.
 */
export class GetCelebrationsListEncoded extends record('GetCelebrationsListEncoded', {
  success: string('success'),
  todayEvents: list(CelebrationEvent, 'today_events'),
  upcomingEvents: list(CelebrationEvent, 'upcoming_events'),
  newJoiners: list(CelebrationEvent, 'newJoiners'),
}) {}

export class EventCelebrationResponse extends reply('EventCelebrationResponse', 'Data', {
  getCelebrationsListEncoded: nested(GetCelebrationsListEncoded, 'getCelebrationsListEncoded'),
}) {}

/**
 * `images` is a list of texts here, whereas `Recommendation` leaves it untyped.
 */
export class HighPriority extends record('HighPriority', {
  type: string('type'),
  title: shortText('title'),
  subTitle: shortText('subTitle'),
  dateCreated: dateTime('date_created'),
  images: list(string(), 'images'),
  redirect: string('redirect'),
  cardType: integer('cardType'),
  homeCount: integer('home_count'),
}) {}

export class FetchHighPriority extends record('FetchHighPriority', {
  success: integer('success'),
  highPriority: list(HighPriority, 'highPriority'),
}) {}

export class HighPriorityResponse extends reply('HighPriorityResponse', 'Data', {
  fetchHighPriority: nested(FetchHighPriority, 'fetchHighPriority'),
}) {}

/**
 * `recommendationCta` has a different name in `RecommendationModel`, so renaming it here also
 * means changing the text in `toRecommendationModel`.
 */
export class Recommendation extends record('Recommendation', {
  title: shortText('title'),
  subTitle: shortText('subTitle'),
  recommendationCta: shortText('recommendation_cta'),
  dateCreated: dateTime('date_created'),
  images: anyValue('images'),
  redirect: string('redirect'),
  read: integer('read'),
  notificationId: string('notification_id'),
  senderDetails: nested(SenderDetailsResponse, 'sender_details'),
}) {}

export class FetchRecommendations extends record('FetchRecommendations', {
  success: integer('success'),
  recommendations: list(Recommendation, 'recommendations'),
}) {}

export class RecommendationResponse extends reply('RecommendationResponse', 'RecommendationData', {
  fetchRecommendations: nested(FetchRecommendations, 'fetchRecommendations'),
}) {}

/**
 * The number stands directly below `data`, without a payload object or a `success` flag around it,
 * so `requireSuccess` can't be applied.
 */
export class RecommendationCountResponse extends reply(
  'RecommendationCountResponse',
  'RecommendationCountData',
  {
    recommendationCount: integer('recommendationCount'),
  },
) {}
