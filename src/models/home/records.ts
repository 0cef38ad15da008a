/*
 * Defines the records that the home page works with and the mappers that fill them from the reply
 * records. An operation unwraps its reply and hands the payload to a mapper, often through `.list`
 * for a whole list. `requiredFields` takes over the fields of a reply record, so a field added
 * there turns up here as well. Entries written after such a spread replace the field of the same
 * name, which is how dates become optional and numbers get defaults.
 */
import { anyValue, dateTime, day, integer, list, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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

class QuickLinksEntity extends record('QuickLinksEntity', requiredFields(QuickLinksData)) {}

/** The points and balances at the top of the home page. */
export class AppStartUpEntity extends record('AppStartUpEntity', {
  ...requiredFields(GetAppStartUpData),
  quickLinks: list(QuickLinksEntity),
}) {}

class VariablesModel extends record('VariablesModel', requiredFields(Variables)) {}

/**
 * `cardQuery` turns this into a call: it takes `tag`, `query` and `type`, and adds its own
 * options. For survey invites the variables become the type with `limit: 1000` and `version: 1`;
 * `variablesData` isn't passed on.
 */
export class ParamsDictModel extends record('ParamsDictModel', {
  query: string(),
  tag: string(),
  variables: nested(VariablesModel),
}) {}

class ApisRequiredModel extends record('ApisRequiredModel', {
  paramsDict: nested(ParamsDictModel),
}) {}

/** A card of the home page, with the queries for its content. */
class GetHomeConfigModel extends record('GetHomeConfigModel', {
  label: string(),
  value: string(),
  apisRequired: list(ApisRequiredModel),
}) {}

/** A birthday, a work anniversary or a new colleague. */
export class EventModel extends record('EventModel', {
  ...requiredFields(CelebrationEvent),
  eventDate: day().optional(),
  appreciate: integer().withDefault(-1),
  completedYears: string().withDefault('1'),
}) {}

/**
 * `fetchCelebrations` creates one without arguments when the reply has no payload, so every field
 * must manage without a value.
 */
export class EventAllModel extends record('EventAllModel', {
  todayEvents: list(EventModel),
  upcomingEvents: list(EventModel),
  newJoiners: list(EventModel),
}) {}

/**
 * The spread has to come first, or it would undo the three fields below it. A default of -1 keeps
 * a missing number apart from a real 0.
 */
class HighPriorityModel extends record('HighPriorityModel', {
  ...requiredFields(HighPriority),
  dateCreated: dateTime().optional(),
  cardType: integer().withDefault(-1),
  homeCount: integer().withDefault(-1),
}) {}

export class QuicklinkData extends record('QuicklinkData', requiredFields(QuickLinkData)) {}

class SideMenuData extends record('SideMenuData', {
  label: string(),
  value: string(),
  cta: string(),
  image: string(),
  subText: string(),
}) {}

class SenderDetailsModel extends record(
  'SenderDetailsModel',
  requiredFields(SenderDetailsResponse),
) {}

export class SurveyInviteModel extends record('SurveyInviteModel', {
  ...requiredFields(SurveyInvite),
  dateCreated: dateTime().optional(),
  senderDetails: nested(SenderDetailsModel),
}) {}

export class RecommendationModel extends record('RecommendationModel', {
  title: string(),
  subTitle: string(),
  recommendation_cta: string(),
  dateCreated: dateTime().optional(),
  images: anyValue().withDefault(''),
  redirect: string(),
  read: integer(),
  notificationId: string(),
  senderDetails: nested(SenderDetailsModel),
}) {}

/**
 * Replaces single missing amounts by '0', while a missing payload already makes
 * `fetchAppStartUpData` throw. An empty string stays empty, because `??` reacts to null and
 * undefined only.
 */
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

/**
 * The property is in snake case in the model but in camel case in the reply, so it has to be
 * matched by hand.
 */
export const toRecommendationModel = mapper(Recommendation, RecommendationModel, {
  recommendation_cta: 'recommendationCta',
});
