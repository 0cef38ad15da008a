import { toInteger, toText } from '#/core/records/conversions';
import {
  anyValue,
  boolean,
  enumMember,
  integer,
  list,
  nested,
  string,
} from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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

/** An award in a list of options, such as a filter. Objects are compared by reference. */
export class AwardFilterItem {
  constructor(
    readonly awardId = '',
    readonly name = '',
    readonly icon = '',
  ) {}
}

class ApproverData extends record('ApproverData', requiredFields(ApproverDataNetwork)) {}

/** An approval level, with its approvers. */
export class Approver extends record('Approver', {
  ...requiredFields(ApproverNetwork),
  approver: list(ApproverData),
}) {}

class AwardDetailsData extends record('AwardDetailsData', {
  awardKindId: integer().withDefault(-1),
  awardType: integer().withDefault(-1),
  description: string(),
  giftId: anyValue(),
  icon: string(),
  name: string(),
  points: integer().withDefault(-1),
  selfNomination: integer().withDefault(-1),
  status: integer().withDefault(-1),
  totalLevel: integer().withDefault(-1),
}) {}

class AwardDetails extends record('AwardDetails', {
  awardDetailsData: nested(AwardDetailsData),
  success: integer().withDefault(-1),
  status: integer().withDefault(-1),
}) {}

class NominatorDetails extends record('NominatorDetails', {
  userDetailsData: list(UserDetailsDataModel),
  success: integer(),
}) {}

class NomineeDetails extends record('NomineeDetails', {
  userDetailsData: list(UserDetailsDataModel),
  success: integer(),
}) {}

/** A nomination in the list. */
export class AwardDomain extends record('AwardDomain', {
  id: string(),
  approvalStatus: enumMember(ApprovalStatus).withDefault(ApprovalStatus.processing),
  approver: list(Approver),
  awardDetails: nested(AwardDetails),
  awardId: string(),
  awardType: integer().withDefault(-1),
  awardVersion: string(),
  citationMessage: string(),
  currentLevel: integer().withDefault(-1),
  dateCreated: string(),
  dateModified: string(),
  isActionable: integer().withDefault(-1),
  lastApprover: anyValue(),
  nominatorDetails: nested(NominatorDetails),
  nominatorId: integer().withDefault(-1),
  nomineeDetails: nested(NomineeDetails),
  nomineeId: list(integer()),
  rollbackStatus: integer().withDefault(-1),
  totalLevel: integer().withDefault(-1),
}) {}

export class SuggestionCommentsDomain extends record(
  'SuggestionCommentsDomain',
  requiredFields(SuggestionComments),
) {}

/** An approval level in the details of a nomination. */
export class NominationApprover extends record('NominationApprover', {
  id: integer(),
  dateCreated: string(),
  dateModified: string(),
  message: string(),
  approverUserData: list(UserDetailsDataModel),
  level: integer(),
  status: integer(),
}) {}

class VariableAwardPointsDomain extends record('VariableAwardPointsDomain', {
  type: string(),
  value: integer(),
  minValue: integer(),
  maxValue: integer(),
}) {}

export class NominationAwardDetails extends record('NominationAwardDetails', {
  ...requiredFields(ApproverConditionsData),
  awardPoints: nested(VariableAwardPointsDomain),
}) {}

class NominationFieldInfo extends record(
  'NominationFieldInfo',
  requiredFields(NominationFieldData),
) {}

export class RestrictionsInfo extends record('RestrictionsInfo', {
  feedPost: string(),
  nominationFieldInfo: nested(NominationFieldInfo),
  notification: string(),
  profile: string(),
}) {}

/** Settings for who can see which part of a nomination. An approval returns them unchanged. */
export class PrivacySettingsInfo extends record('PrivacySettingsInfo', {
  restrictionsControl: string(),
  restrictionsInfo: nested(RestrictionsInfo),
}) {}

export class NominationDetailsDomain extends record('NominationDetailsDomain', {
  id: string(),
  loggedUserId: integer(),
  awardId: string(),
  awardKindId: integer(),
  points: integer(),
  citationMessage: string(),
  currentLevel: integer(),
  totalLevel: integer(),
  isActionable: integer(),
  dateCreated: string(),
  approvalStatus: enumMember(ApprovalStatus).withDefault(ApprovalStatus.pending),
  rollbackStatus: integer(),
  groupId: string(),
  status: string(),
  awardType: integer(),
  individualShare: integer(),
  isUndoDecline: integer(),
  allowCancelNomination: boolean(),
  attachmentList: list(Attachment),
  approverList: list(NominationApprover),
  nominatorDetails: nested(NominatorDetails),
  nomineeDetails: nested(NomineeDetails),
  nominationAwardDetails: nested(NominationAwardDetails),
  privacySettingsInfo: nested(PrivacySettingsInfo),
  isPrivateAward: integer(),
}) {}

/** The approvals of a nomination so far, in the format of the list. */
type NominationProgress = Pick<AwardDomain, 'approver'> &
  Partial<Pick<AwardDomain, 'dateModified'>>;

export function toListedProgress({ approverList }: NominationDetailsDomain): NominationProgress {
  const lastApprover = approverList.at(-1);
  const dateModified = lastApprover?.dateModified || lastApprover?.dateCreated;
  return {
    approver: approverList.map(
      ({ id, level, status, ...step }) =>
        new Approver({ ...step, id: String(id), level: String(level), status: String(status) }),
    ),
    ...(dateModified && { dateModified }),
  };
}

/** A nominee whom the backend has excluded from the nomination. */
export class DisableNomineeInfo extends record('DisableNomineeInfo', {
  userId: integer(),
  employeeFullName: string(),
  employeeEmail: string(),
  profileImageDp: string(),
}) {}

export class CreateNominationDomain extends record('CreateNominationDomain', {
  success: string().withDefault('0'),
  message: string(),
  appreciationId: string(),
  disableNomineeList: list(DisableNomineeInfo),
}) {}

class CreateRollbackRequestDomain extends record('CreateRollbackRequestDomain', {
  ...requiredFields(CreateRollbackRequest),
  success: integer(),
}) {}

class CoreBadge extends record('CoreBadge', {
  hashtag: string(),
}) {}

export class CreatedBy extends record('CreatedBy', requiredFields(CreatedByNetwork)) {}

export class CoreValueDomain extends record('CoreValueDomain', {
  feedId: string(),
  groupId: string(),
  message: string(),
  updatedAt: string(),
  attachments: list(Attachment),
  badges: list(CoreBadge),
  createdBy: nested(CreatedBy),
  tags: list(CreatedBy),
  totalLevel: integer().notCompared(),
}) {}

/** A badge or hashtag that users can add to a post. */
class TagsDataEntity extends record('TagsDataEntity', {
  badgeId: integer().optional(),
  hashtag: string().optional(),
  badgeName: string().optional(),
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
    value: ({ value }) => toInteger(value),
    minValue: ({ minValue }) => toInteger(minValue),
    maxValue: ({ maxValue }) => toInteger(maxValue),
  },
);

export const toRestrictionsInfo = mapper(RestrictionsData, RestrictionsInfo, {
  nominationFieldInfo: 'nominationFieldData',
});

export const toPrivacySettingsInfo = mapper(PrivacySettingsData, PrivacySettingsInfo, {
  restrictionsControl: 'restrictionControl',
  restrictionsInfo: 'restrictionsData',
});

/** Numbers that the response omits become -1. They are 0 only while the nomination isn't loaded. */
export const toNominationDetailsDomain = mapper(NominationRecordData, NominationDetailsDomain, {
  loggedUserId: keepDefault,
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
  success: ({ success }) => toText(toInteger(success)),
  disableNomineeList: 'disableNomineeData',
});

export const toCreateRollbackRequestDomain = mapper(
  CreateRollbackRequest,
  CreateRollbackRequestDomain,
  { success: ({ success }) => toInteger(success) },
);

export const toCoreValueDomain = mapper(CoreValueNetwork, CoreValueDomain, {
  totalLevel: keepDefault,
});

export const toTagsDataEntity = mapper(GetBadge, TagsDataEntity, {}, { isReplyRequired: true });
