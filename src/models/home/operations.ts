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

/**
 * Loads the points and balances for the top of the home page. Throws if they are missing, so that they aren't
 * shown as 0.
 */
export const fetchAppStartUpData = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.app_start_up_data',
  reply: AppStartUpResponseData,
  shape: 'dataJsonObject',
  result: (reply) => toAppStartUpEntity(required(reply?.getAppStartUpData, 'getAppStartUpData')),
});

/**
 * Loads the features that the user's company has enabled. Throws if the response is empty, instead of
 * disabling everything.
 */
export const fetchMobileAclAccess = requireContent(
  query({
    tag: 'home_mobile',
    query: 'home_mobile.query.mobile_acl_access',
    reply: MobileAclAccessData,
    shape: 'dataJsonObject',
    result: (reply) => toMobileAclAccessEntity(reply?.mobileAclAccess),
  }),
);

/** Supported by the backend, but not used yet. */
export const getSideMenu = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.getSideMenuNewUi',
  reply: SideMenuResponse,
  result: (reply) => toSideMenuData.list(reply?.data?.getSideMenu?.sideMenu),
});

/** Loads the cards for the home page and the inbox. Each one names the queries for its content. */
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

/** Loads the latest 40 recommendations, either open or dismissed ones. */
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

/** Returns the part of a query that the home configuration specifies for a card. */
function cardQuery({ tag, query, variables: { type } }: ParamsDictModel, options: object = {}) {
  return { tag, query, variables: () => ({ type, ...options }) };
}

/** Supported by the backend, but not used yet. */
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

/** Returns `undefined` unless the response explicitly reports success. */
function requireSuccess<P extends { readonly success: number | undefined }>(
  payload: P | undefined,
): P | undefined {
  return payload?.success === 1 ? payload : undefined;
}
