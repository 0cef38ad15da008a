import { complete } from '#/core/records/complete';
import { anything, dateTime, day, integer, list, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  CelebrationEvent,
  GetAppStartUpData,
  GetCelebrationsListEncoded,
  HighPriority,
  HomeScreenItem,
  QuickLinkData,
  QuickLinksData,
  Recommendation,
  SenderDetailsResponse,
  SideMenu,
  SurveyInvite,
  Variables,
} from './replies';

class QuickLinksEntity extends record('QuickLinksEntity', complete(QuickLinksData)) {}

/** The points and balances on top of the home screen. */
export class AppStartUpEntity extends record('AppStartUpEntity', {
  ...complete(GetAppStartUpData),
  quickLinks: list(QuickLinksEntity),
}) {}

class VariablesModel extends record('VariablesModel', complete(Variables)) {}

export class ParamsDictModel extends record('ParamsDictModel', {
  query: text(),
  tag: text(),
  variables: nested(VariablesModel),
}) {}

class ApisRequiredModel extends record('ApisRequiredModel', {
  paramsDict: nested(ParamsDictModel),
}) {}

/** One card of the home screen, with the calls that fill it. */
class GetHomeConfigModel extends record('GetHomeConfigModel', {
  label: text(),
  value: text(),
  apisRequired: list(ApisRequiredModel),
}) {}

/** A birthday, a work anniversary or a new colleague. */
export class EventModel extends record('EventModel', {
  ...complete(CelebrationEvent),
  eventDate: day().optional(),
  appreciate: integer().or(-1),
  completedYears: text().or('1'),
}) {}

export class EventAllModel extends record('EventAllModel', {
  todayEvents: list(EventModel),
  upcomingEvents: list(EventModel),
  newJoiners: list(EventModel),
}) {}

class HighPriorityModel extends record('HighPriorityModel', {
  ...complete(HighPriority),
  dateCreated: dateTime().optional(),
  cardType: integer().or(-1),
  homeCount: integer().or(-1),
}) {}

/** One entry of the list of all quick links. */
export class QuicklinkData extends record('QuicklinkData', complete(QuickLinkData)) {}

class SideMenuData extends record('SideMenuData', {
  label: text(),
  value: text(),
  cta: text(),
  image: text(),
  subText: text(),
}) {}

class SenderDetailsModel extends record('SenderDetailsModel', complete(SenderDetailsResponse)) {}

export class SurveyInviteModel extends record('SurveyInviteModel', {
  ...complete(SurveyInvite),
  dateCreated: dateTime().optional(),
  senderDetails: nested(SenderDetailsModel),
}) {}

/** Something that the service advises the user to do. */
export class RecommendationModel extends record('RecommendationModel', {
  title: text(),
  subTitle: text(),
  recommendation_cta: text(),
  dateCreated: dateTime().optional(),
  images: anything().or(''),
  redirect: text(),
  read: integer(),
  notificationId: text(),
  senderDetails: nested(SenderDetailsModel),
}) {}

export const toAppStartUpEntity = mapper(GetAppStartUpData, AppStartUpEntity, {
  points: ({ points }) => points ?? '0',
  availableBalance: ({ availableBalance }) => availableBalance ?? '0',
});

export const toGetHomeConfigModel = mapper(HomeScreenItem, GetHomeConfigModel);

export const toEventAllModel = mapper(GetCelebrationsListEncoded, EventAllModel);

export const toHighPriorityModel = mapper(HighPriority, HighPriorityModel);

export const toQuicklinkData = mapper(QuickLinkData, QuicklinkData);

export const toSideMenuData = mapper(SideMenu, SideMenuData);

export const toSurveyInviteModel = mapper(SurveyInvite, SurveyInviteModel);

export const toRecommendationModel = mapper(Recommendation, RecommendationModel, {
  recommendation_cta: 'recommendationCta',
});
