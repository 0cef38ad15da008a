import { pagedQuery, query, required } from '#/core/operations/operation';
import { requireContent } from '#/core/operations/requireContent';
import { toMobileAclAccessEntity } from '#/models/access/records';
import {
  EventAllModel,
  type ParamsDictModel,
  toAppStartUpEntity,
  toEventAllModel,
  toGetHomeConfigModel,
  toHighPriorityModel,
  toQuicklinkData,
  toRecommendationModel,
  toSideMenuData,
  toSurveyInviteModel,
} from './records';
import {
  AppStartUpResponseData,
  EventCelebrationResponse,
  GetHomeConfigResponse,
  HighPriorityResponse,
  MobileAclAccessData,
  QuickLinksResponse,
  RecommendationResponse,
  SideMenuResponse,
  SurveyInvitesResponse,
} from './replies';

/** The points and balances on top of the home screen. A reply without them doesn't mean zero. */
export const fetchAppStartUpData = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.app_start_up_data',
  reply: AppStartUpResponseData,
  shape: 'dataJsonObject',
  result: (reply) => toAppStartUpEntity(required(reply?.getAppStartUpData, 'getAppStartUpData')),
});

/** What the user's company has switched on. A reply that says nothing doesn't close anything. */
export const fetchMobileAclAccess = requireContent(
  query({
    tag: 'home_mobile',
    query: 'home_mobile.query.mobile_acl_access',
    reply: MobileAclAccessData,
    shape: 'dataJsonObject',
    result: (reply) => toMobileAclAccessEntity(reply?.mobileAclAccess),
  }),
);

/** The backend offers it; no screen asks for it. */
export const getSideMenu = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.getSideMenuNewUi',
  reply: SideMenuResponse,
  result: (reply) => toSideMenuData.list(reply?.data?.getSideMenu?.sideMenu),
});

/** The cards of the home screen and the inbox. Each names the calls that fill it. */
export const getHomeConfiguration = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.get_home_configuration',
  reply: GetHomeConfigResponse,
  result: (reply) =>
    toGetHomeConfigModel.list(requireSuccess(reply?.data?.getConfiguration)?.homeScreenItems),
});

export const fetchCelebrations = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.getCelebrationsListEncoded',
  variables: (type: number) => ({ type }),
  reply: EventCelebrationResponse,
  result: (reply) => {
    const events = reply?.data?.getCelebrationsListEncoded;
    return events ? toEventAllModel(events) : new EventAllModel();
  },
});

/** The newest forty that wait for the user, or that they have put away. */
export const fetchRecommendedForYou = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.get_recommendations',
  variables: ({ dismissed }: { dismissed: boolean }) => ({
    type: 1,
    variablesData: JSON.stringify({ limit: 40, dismissed }),
  }),
  reply: RecommendationResponse,
  result: (reply) =>
    toRecommendationModel.list(requireSuccess(reply?.data?.fetchRecommendations)?.recommendations),
});

/** The part of a call's row that a card of the home configuration decides. */
function cardQuery({ tag, query, variables: { type } }: ParamsDictModel, options: object = {}) {
  return { tag, query, variables: () => ({ type, ...options }) };
}

/** The backend offers it; no screen asks for it. */
export const fetchHighPriorityItemsOfCard = (call: ParamsDictModel) =>
  query({
    ...cardQuery(call),
    reply: HighPriorityResponse,
    result: (reply) =>
      toHighPriorityModel.list(requireSuccess(reply?.data?.fetchHighPriority)?.highPriority),
  });

export const fetchAllSurveyInvitesOfCard = (call: ParamsDictModel) =>
  query({
    ...cardQuery(call, { limit: 1000, version: 1 }),
    reply: SurveyInvitesResponse,
    result: (reply) =>
      toSurveyInviteModel.list(requireSuccess(reply?.data?.fetchSurveyInvites)?.surveyInvites),
  });

export const fetchQuickLinkList = pagedQuery({
  tag: 'quick_links',
  query: 'quick_links.query.fetchQuickLinkList',
  variables: (searchTerm: string) => (searchTerm === '' ? {} : { search_term: searchTerm }),
  reply: QuickLinksResponse,
  result: (reply) => toQuicklinkData.list(reply?.data?.fetchQuickLinkList?.quickLinkList),
});

/** These replies count only with their own word that the call succeeded. */
function requireSuccess<P extends { readonly success: number | undefined }>(
  payload: P | undefined,
): P | undefined {
  return payload?.success === 1 ? payload : undefined;
}
