import { reply } from '#/core/operations/reply';
import {
  anything,
  dateTime,
  day,
  integer,
  list,
  nested,
  text,
  truth,
  words,
} from '#/core/records/fields';
import { record } from '#/core/records/record';

export class Variables extends record('Variables', {
  type: text('type'),
  variablesData: text('variablesData'),
}) {}

export class ParamsDict extends record('ParamsDict', {
  query: text('query'),
  tag: text('tag'),
  variables: nested(Variables, 'variables'),
}) {}

export class ApisRequired extends record('ApisRequired', {
  paramsDict: nested(ParamsDict, 'paramsDict'),
}) {}

/** One card of the home screen, with the calls that fill it. */
export class HomeScreenItem extends record('HomeScreenItem', {
  label: words('label'),
  value: text('value'),
  apisRequired: list(ApisRequired, 'apis_required'),
}) {}

export class SubMenuClass extends record('SubMenuClass', {
  label: words('label'),
  value: text('value'),
  visibilityType: integer('visibilityType'),
  cta: text('cta'),
}) {}

export class SectionMenu extends record('SectionMenu', {
  data: nested(SubMenuClass, 'data'),
  subMenu: list(SubMenuClass, 'subMenu'),
}) {}

export class NewNavigationDatum extends record('NewNavigationDatum', {
  sectionId: integer('sectionId'),
  sectionName: words('sectionName'),
  sectionMenu: list(SectionMenu, 'sectionMenu'),
}) {}

export class GetConfiguration extends record('GetConfiguration', {
  success: integer('success'),
  welcomeMessage: text('welcomeMessage'),
  customerSupportEmail: text('customer_support_email'),
  homeScreenItems: list(HomeScreenItem, 'homeScreenItems'),
  navigationData: anything('navigationData'),
  newNavigationData: list(NewNavigationDatum, 'newNavigationData'),
}) {}

export class GetHomeConfigResponse extends reply(
  'GetHomeConfigResponse',
  'GetHomeConfigResponseData',
  {
    getConfiguration: nested(GetConfiguration, 'getConfiguration'),
  },
) {}

export class SenderDetailsResponse extends record('SenderDetailsResponse', {
  name: words('name'),
  profilePic: text('profile_pic'),
}) {}

export class SurveyInvite extends record('SurveyInvite', {
  subTitle: words('subTitle'),
  dateCreated: dateTime('date_created'),
  read: text('read'),
  surveyId: text('survey_id'),
  redirect: text('redirect'),
  surveyTitle: words('surveyTitle'),
  surveyTitleRequiredParams: text('surveyTitle_required_params'),
  senderDetails: nested(SenderDetailsResponse, 'sender_details'),
}) {}

export class FetchSurveyInvites extends record('FetchSurveyInvites', {
  success: integer('success'),
  surveyInvites: list(SurveyInvite, 'surveyInvites'),
}) {}

export class SurveyInvitesResponse extends reply('SurveyInvitesResponse', 'Data', {
  fetchSurveyInvites: nested(FetchSurveyInvites, 'fetchSurveyInvites'),
}) {}

export class QuickLinksData extends record('QuickLinksData', {
  image: text('image'),
  title: words('title'),
  cta: text('cta'),
}) {}

export class GetAppStartUpData extends record('GetAppStartUpData', {
  success: integer('success'),
  points: text('points'),
  expiringPoints: text('expiringPoints'),
  expiryDate: text('expiry_date'),
  pointsEquivalent: text('points_equivalent'),
  pointsValueCurrency: text('points_value_currency'),
  availableBalance: text('available_balance'),
  thisMonthRewarding: text('this_month_rewarding'),
  lastMonthRewarding: text('last_month_rewarding'),
  thisQuarterRewarding: text('this_quater_rewarding'),
  lastQuarterRewarding: text('last_quater_rewarding'),
  quickLinks: list(QuickLinksData, 'quickLinks'),
}) {}

export class AppStartUpResponseData extends record('AppStartUpResponseData', {
  getAppStartUpData: nested(GetAppStartUpData, 'getAppStartUpData'),
}) {}

export class MobileAclAccess extends record('MobileAclAccess', {
  awardAccess: truth('awardAccess'),
  wishboardAccess: truth('wishboardAccess'),
  leaderboardAccess: truth('leaderboardAccess'),
  groupAccess: truth('groupAccess'),
  budgetAccess: truth('budgetAccess'),
  rewardStoreAccess: truth('rewardStoreAccess'),
  orgChartAccess: truth('orgChartAccess'),
  perksAccess: truth('perksAccess'),
  videoUploadAccess: truth('videoUploadAccess'),
  aclMenuList: list(text(), 'acl_menu'),
}) {}

export class MobileAclAccessData extends record('MobileAclAccessData', {
  mobileAclAccess: nested(MobileAclAccess, 'mobileAclAccess'),
}) {}

export class SideMenu extends record('SideMenu', {
  label: text('menu').or(''),
  value: words('title').or(''),
  subText: words('subText').or(''),
  cta: text('cta').or(''),
  image: text('image').or(''),
}) {}

export class GetSideMenu extends record('GetSideMenu', {
  sideMenu: list(SideMenu, 'menuList').or([]),
  success: integer('success').or(0),
}) {}

export class SideMenuResponse extends reply('SideMenuResponse', 'SideMenuResponseData', {
  getSideMenu: nested(GetSideMenu, 'getSideMenuNewUi'),
}) {}

export class QuickLinkData extends record('QuickLinkData', {
  id: text('_id'),
  linkName: words('link_name'),
  linkDescription: words('link_description'),
  linkUrl: text('link_url'),
  linkImage: text('link_image'),
}) {}

export class FetchQuickLinkList extends record('FetchQuickLinkList', {
  success: integer('success').or(0),
  count: integer('count').or(0),
  quickLinkList: list(QuickLinkData, 'data').or([]),
}) {}

export class QuickLinksResponse extends reply('QuickLinksResponse', 'FetchQuickLinkListData', {
  fetchQuickLinkList: nested(FetchQuickLinkList, 'fetchQuickLinkList'),
}) {}

export class CelebrationEvent extends record('Event', {
  id: text('id'),
  name: words('name'),
  email: text('email'),
  designation: words('designation'),
  event: text('event'),
  eventDate: day('event_date'),
  profileImage: text('profile_image'),
  years: text('years'),
  appreciate: integer('appreciate'),
  feedId: text('feed_id'),
  groupId: text('group_id'),
  completedYears: text('completedYears'),
}) {}

export class GetCelebrationsListEncoded extends record('GetCelebrationsListEncoded', {
  success: text('success'),
  todayEvents: list(CelebrationEvent, 'today_events'),
  upcomingEvents: list(CelebrationEvent, 'upcoming_events'),
  newJoiners: list(CelebrationEvent, 'newJoiners'),
}) {}

export class EventCelebrationResponse extends reply('EventCelebrationResponse', 'Data', {
  getCelebrationsListEncoded: nested(GetCelebrationsListEncoded, 'getCelebrationsListEncoded'),
}) {}

export class HighPriority extends record('HighPriority', {
  type: text('type'),
  title: words('title'),
  subTitle: words('subTitle'),
  dateCreated: dateTime('date_created'),
  images: list(text(), 'images'),
  redirect: text('redirect'),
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

export class Recommendation extends record('Recommendation', {
  title: words('title'),
  subTitle: words('subTitle'),
  recommendationCta: words('recommendation_cta'),
  dateCreated: dateTime('date_created'),
  images: anything('images'),
  redirect: text('redirect'),
  read: integer('read'),
  notificationId: text('notification_id'),
  senderDetails: nested(SenderDetailsResponse, 'sender_details'),
}) {}

export class FetchRecommendations extends record('FetchRecommendations', {
  success: integer('success'),
  recommendations: list(Recommendation, 'recommendations'),
}) {}

export class RecommendationResponse extends reply('RecommendationResponse', 'RecommendationData', {
  fetchRecommendations: nested(FetchRecommendations, 'fetchRecommendations'),
}) {}

export class RecommendationCountResponse extends reply(
  'RecommendationCountResponse',
  'RecommendationCountData',
  {
    recommendationCount: integer('recommendationCount'),
  },
) {}
