import { complete } from '#/core/records/complete';
import { asText, wholeNumber } from '#/core/records/conversions';
import { anything, choice, integer, list, nested, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { ApprovalStatus, approvalStatusOf } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { UserDetailsDataModel } from '#/models/people/records';
import {
  ApproverConditionsData,
  ApproverDataNetwork,
  ApproverNetwork,
  AwardDataNetwork,
  AwardDetailsNetwork,
  type AwardFilterData,
  CoreValueNetwork,
  CreatedByNetwork,
  CreateNominationData,
  CreateRollbackRequest,
  DisabledNomineeData,
  GetBadge,
  NominationApproverNetwork,
  NominationFieldData,
  NominationRecordData,
  PrivacySettingsData,
  RestrictionsData,
  SuggestionComments,
  VariableAwardPointsData,
} from './replies';

/** An award to choose from, such as in the filter of the awards; it equals only itself. */
export class AwardFilterItem {
  constructor(
    readonly awardId = '',
    readonly name = '',
    readonly icon = '',
  ) {}
}

/** One approver of a level. */
class ApproverData extends record('ApproverData', complete(ApproverDataNetwork)) {}

/** One level of approval. */
export class Approver extends record('Approver', {
  ...complete(ApproverNetwork),
  approver: list(ApproverData),
}) {}

class AwardDetailsData extends record('AwardDetailsData', {
  awardKindId: integer().or(-1),
  awardType: integer().or(-1),
  description: text(),
  giftId: anything(),
  icon: text(),
  name: text(),
  points: integer().or(-1),
  selfNomination: integer().or(-1),
  status: integer().or(-1),
  totalLevel: integer().or(-1),
}) {}

class AwardDetails extends record('AwardDetails', {
  awardDetailsData: nested(AwardDetailsData),
  success: integer().or(-1),
  status: integer().or(-1),
}) {}

class NominatorDetails extends record('NominatorDetails', {
  userDetailsData: list(UserDetailsDataModel),
  success: integer(),
}) {}

class NomineeDetails extends record('NomineeDetails', {
  userDetailsData: list(UserDetailsDataModel),
  success: integer(),
}) {}

/** One nomination in the list of awards. */
export class AwardDomain extends record('AwardDomain', {
  id: text(),
  approvalStatus: choice(ApprovalStatus).or(ApprovalStatus.processing),
  approver: list(Approver),
  awardDetails: nested(AwardDetails),
  awardId: text(),
  awardType: integer().or(-1),
  awardVersion: text(),
  citationMessage: text(),
  currentLevel: integer().or(-1),
  dateCreated: text(),
  dateModified: text(),
  isActionable: integer().or(-1),
  lastApprover: anything(),
  nominatorDetails: nested(NominatorDetails),
  nominatorId: integer().or(-1),
  nomineeDetails: nested(NomineeDetails),
  nomineeId: list(integer()),
  rollbackStatus: integer().or(-1),
  totalLevel: integer().or(-1),
}) {}

/** A comment that an approver can take over. */
export class SuggestionCommentsDomain extends record(
  'SuggestionCommentsDomain',
  complete(SuggestionComments),
) {}

/** One approval level of a nomination in detail. */
export class NominationApprover extends record('NominationApprover', {
  id: integer(),
  dateCreated: text(),
  dateModified: text(),
  message: text(),
  approverUserData: list(UserDetailsDataModel),
  level: integer(),
  status: integer(),
}) {}

class VariableAwardPointsDomain extends record('VariableAwardPointsDomain', {
  type: text(),
  value: integer(),
  minValue: integer(),
  maxValue: integer(),
}) {}

export class NominationAwardDetails extends record('NominationAwardDetails', {
  ...complete(ApproverConditionsData),
  awardPoints: nested(VariableAwardPointsDomain),
}) {}

class NominationFieldInfo extends record('NominationFieldInfo', complete(NominationFieldData)) {}

export class RestrictionsInfo extends record('RestrictionsInfo', {
  feedPost: text(),
  nominationFieldInfo: nested(NominationFieldInfo),
  notification: text(),
  profile: text(),
}) {}

/** Who gets to see what of a nomination; an approval sends it back as it came. */
export class PrivacySettingsInfo extends record('PrivacySettingsInfo', {
  restrictionsControl: text(),
  restrictionsInfo: nested(RestrictionsInfo),
}) {}

/** One nomination with everything an approver needs. */
export class NominationDetailsDomain extends record('NominationDetailsDomain', {
  id: text(),
  loggedUserId: integer(),
  awardId: text(),
  awardKindId: integer(),
  points: integer(),
  citationMessage: text(),
  currentLevel: integer(),
  totalLevel: integer(),
  isActionable: integer(),
  dateCreated: text(),
  approvalStatus: choice(ApprovalStatus).or(ApprovalStatus.pending),
  rollbackStatus: integer(),
  groupId: text(),
  status: text(),
  awardType: integer(),
  individualShare: integer(),
  isUndoDecline: integer(),
  allowCancelNomination: truth(),
  attachmentList: list(Attachment),
  approverList: list(NominationApprover),
  nominatorDetails: nested(NominatorDetails),
  nomineeDetails: nested(NomineeDetails),
  nominationAwardDetails: nested(NominationAwardDetails),
  privacySettingsInfo: nested(PrivacySettingsInfo),
  isPrivateAward: integer(),
}) {}

/** How far a nomination has come, as the list has it. */
type Progress = Pick<AwardDomain, 'approver'> & Partial<Pick<AwardDomain, 'dateModified'>>;

export function asListed({ approverList }: NominationDetailsDomain): Progress {
  const last = approverList.at(-1);
  const dateModified = last?.dateModified || last?.dateCreated;
  return {
    approver: approverList.map(
      ({ id, level, status, ...step }) =>
        new Approver({ ...step, id: String(id), level: String(level), status: String(status) }),
    ),
    ...(dateModified && { dateModified }),
  };
}

/** A nominee whom the service left out of the nomination. */
export class DisableNomineeInfo extends record('DisableNomineeInfo', {
  userId: integer(),
  employeeFullName: text(),
  employeeEmail: text(),
  profileImageDp: text(),
}) {}

export class CreateNominationDomain extends record('CreateNominationDomain', {
  success: text().or('0'),
  message: text(),
  appreciationId: text(),
  disableNomineeList: list(DisableNomineeInfo),
}) {}

class CreateRollbackRequestDomain extends record('CreateRollbackRequestDomain', {
  ...complete(CreateRollbackRequest),
  success: integer(),
}) {}

class CoreBadge extends record('CoreBadge', {
  hashtag: text(),
}) {}

export class CreatedBy extends record('CreatedBy', complete(CreatedByNetwork)) {}

/** One of the company's core values. */
export class CoreValueDomain extends record('CoreValueDomain', {
  feedId: text(),
  groupId: text(),
  message: text(),
  updatedAt: text(),
  attachments: list(Attachment),
  badges: list(CoreBadge),
  createdBy: nested(CreatedBy),
  tags: list(CreatedBy),
  totalLevel: integer().notCompared(),
}) {}

/** A badge or hashtag that a post can carry. */
class TagsDataEntity extends record('TagsDataEntity', {
  badgeId: integer().optional(),
  hashtag: text().optional(),
  badgeName: text().optional(),
}) {}

export function toAwardFilterItem({ filterId, name, icon }: AwardFilterData): AwardFilterItem {
  return new AwardFilterItem(filterId, name, icon);
}

export const toAwardDetails = mapper(AwardDetailsNetwork, AwardDetails, {
  awardDetailsData: 'approver',
});

export const toAwardDomain = mapper(AwardDataNetwork, AwardDomain, {
  approvalStatus: ({ approvalStatus }) => approvalStatusOf(approvalStatus),
});

export const toSuggestionCommentsDomain = mapper(SuggestionComments, SuggestionCommentsDomain);

export const toNominationApprover = mapper(NominationApproverNetwork, NominationApprover, {
  approverUserData: ({ approverUsersDataNetwork }) => approverUsersDataNetwork?.approverUsersList,
});

export const toVariableAwardPointsDomain = mapper(
  VariableAwardPointsData,
  VariableAwardPointsDomain,
  {
    value: ({ value }) => wholeNumber(value),
    minValue: ({ minValue }) => wholeNumber(minValue),
    maxValue: ({ maxValue }) => wholeNumber(maxValue),
  },
);

export const toRestrictionsInfo = mapper(RestrictionsData, RestrictionsInfo, {
  nominationFieldInfo: 'nominationFieldData',
});

export const toPrivacySettingsInfo = mapper(PrivacySettingsData, PrivacySettingsInfo, {
  restrictionsControl: 'restrictionControl',
  restrictionsInfo: 'restrictionsData',
});

/** Numbers that the service leaves out read -1, while a nomination not yet loaded has zeros. */
export const toNominationDetailsDomain = mapper(NominationRecordData, NominationDetailsDomain, {
  loggedUserId: leftOut,
  awardKindId: ({ awardKindId = -1 }) => awardKindId,
  points: ({ points = -1 }) => points,
  currentLevel: ({ currentLevel = -1 }) => currentLevel,
  totalLevel: ({ totalLevel = -1 }) => totalLevel,
  isActionable: ({ isActionable = -1 }) => isActionable,
  approvalStatus: ({ approvalStatus }) => approvalStatusOf(approvalStatus),
  rollbackStatus: ({ rollbackStatus = -1 }) => rollbackStatus,
  awardType: ({ awardType = -1 }) => awardType,
  individualShare: ({ individualShare = -1 }) => individualShare,
  isUndoDecline: ({ isUndoDecline = -1 }) => isUndoDecline,
  attachmentList: 'attachments',
  approverList: 'approverNetwork',
  nominatorDetails: 'nominatorDetailsNetwork',
  nomineeDetails: 'nomineeDetailsNetwork',
  nominationAwardDetails: ({ approverConditions }) => approverConditions?.approverConditionsData,
  privacySettingsInfo: 'privacySettings',
  isPrivateAward: ({ isPrivateAward = -1 }) => isPrivateAward,
});

export const toDisableNomineeInfo = mapper(DisabledNomineeData, DisableNomineeInfo, {
  profileImageDp: 'profileImageData',
});

export const toCreateNominationDomain = mapper(CreateNominationData, CreateNominationDomain, {
  success: ({ success }) => asText(wholeNumber(success)),
  disableNomineeList: 'disableNomineeData',
});

export const toCreateRollbackRequestDomain = mapper(
  CreateRollbackRequest,
  CreateRollbackRequestDomain,
  { success: ({ success }) => wholeNumber(success) },
);

export const toCoreValueDomain = mapper(CoreValueNetwork, CoreValueDomain, { totalLevel: leftOut });

export const toTagsDataEntity = mapper(GetBadge, TagsDataEntity, {}, { needsReply: true });
