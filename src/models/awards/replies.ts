import { reply } from '#/core/operations/reply';
import {
  anyValue,
  boolean,
  integer,
  list,
  longText,
  nested,
  shortText,
  string,
} from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AttachmentNetwork } from '#/models/feed/replies';
import { SelectApproverDataModel, UserDetailsDataNetwork } from '#/models/people/replies';

/** An award or a badge. */
export class AwardFilterData extends record('AwardFilterData', {
  filterId: string('award_id'),
  badgeId: integer('badge_id'),
  status: integer('status'),
  name: shortText('name'),
  badgeName: shortText('badge_name'),
  badgeUrl: string('badge_url'),
  icon: string('icon'),
  badgeType: string('badge_type'),
  hashtag: shortText('hashtag'),
}) {}

export class FetchAwardList extends record('FetchAwardList', {
  count: integer('count'),
  success: integer('success'),
  awardDataModelList: list(AwardFilterData, 'data'),
}) {}

export class AwardFilterResponse extends reply('AwardFilterResponse', 'AwardFilterResponseData', {
  fetchAwardList: nested(FetchAwardList, 'fetchAwardList'),
  awardFilterList: list(AwardFilterData, 'getBadges'),
}) {}

export class ApproverDataNetwork extends record('ApproverDataNetwork', {
  employeeEmail: string('employee_email'),
  employeeFirstName: shortText('employee_first_name'),
  employeeFullName: shortText('employee_full_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeUserId: integer('employee_user_id'),
  profileImageDp: string('profile_image_dp'),
}) {}

/** An approval level of a nomination in the list. */
export class ApproverNetwork extends record('ApproverNetwork', {
  id: string('approver_id'),
  approver: list(ApproverDataNetwork, 'data'),
  dateCreated: string('date_created'),
  dateModified: string('date_modified'),
  level: string('level'),
  message: string('message'),
  status: string('status'),
}) {}

export class AwardDetailsDataNetwork extends record('AwardDetailsDataNetwork', {
  awardKindId: integer('award_kind_id'),
  awardType: integer('award_type'),
  description: longText('description'),
  giftId: anyValue('gift_id'),
  icon: string('icon'),
  name: shortText('name'),
  points: integer('points'),
  selfNomination: integer('self_nomination'),
  status: integer('status'),
  totalLevel: integer('total_level'),
}) {}

/** The field `approver` contains the details of the award. */
export class AwardDetailsNetwork extends record('AwardDetailsNetwork', {
  approver: nested(AwardDetailsDataNetwork, 'data'),
  success: integer('success'),
  status: integer('status'),
}) {}

export class NominatorDetailsNetwork extends record('NominatorDetailsNetwork', {
  userDetailsData: list(UserDetailsDataNetwork, 'data'),
  success: integer('success'),
}) {}

export class NomineeDetailsNetwork extends record('NomineeDetailsNetwork', {
  userDetailsData: list(UserDetailsDataNetwork, 'data'),
  success: integer('success'),
}) {}

/** A nomination in the list. */
export class AwardDataNetwork extends record('AwardDataNetwork', {
  id: string('_id'),
  approvalStatus: integer('approval_status'),
  approver: list(ApproverNetwork, 'approver'),
  awardDetails: nested(AwardDetailsNetwork, 'award_details'),
  awardId: string('award_id'),
  awardType: integer('award_type'),
  awardVersion: string('award_version'),
  citationMessage: longText('citation_message'),
  currentLevel: integer('current_level'),
  dateCreated: string('date_created'),
  dateModified: string('date_modified'),
  isActionable: integer('is_actionable'),
  lastApprover: anyValue('last_approver'),
  nominatorDetails: nested(NominatorDetailsNetwork, 'nominator_details'),
  nominatorId: integer('nominator_id'),
  nomineeDetails: nested(NomineeDetailsNetwork, 'nominee_details'),
  nomineeId: list(integer(), 'nominee_id'),
  rollbackStatus: integer('rollback_status'),
  totalLevel: integer('total_level'),
}) {}

export class FetchNominationAppreciateData extends record('FetchNominationAppreciateData', {
  count: integer('count'),
  success: integer('success'),
  uid: integer('uid'),
  status: integer('status'),
  awardsDataList: list(AwardDataNetwork, 'data'),
}) {}

export class AwardResponseData extends reply('AwardResponseData', 'AwardNominationData', {
  fetchNominationAppreciateData: nested(
    FetchNominationAppreciateData,
    'fetchNominationAppreciateListV1',
  ),
}) {}

export class ApproverUsersDataNetwork extends record('ApproverUsersDataNetwork', {
  approverUsersList: list(UserDetailsDataNetwork, 'data'),
  success: integer('success'),
}) {}

/** An approval level in the details of a nomination. */
export class NominationApproverNetwork extends record('NominationApproverNetwork', {
  id: integer('approver_id'),
  dateCreated: string('date_created'),
  dateModified: string('date_modified'),
  message: string('message'),
  level: integer('level'),
  status: integer('status'),
  approverUsersDataNetwork: nested(ApproverUsersDataNetwork, 'approverUsers'),
}) {}

/** The rule for the points of an award. The backend sends these numbers as strings. */
export class VariableAwardPointsData extends record('VariableAwardPointsData', {
  type: string('type'),
  value: string('value'),
  minValue: string('min_value'),
  maxValue: string('max_value'),
}) {}

export class ApproverConditionsData extends record('ApproverConditionsData', {
  awardKindId: integer('award_kind_id'),
  awardType: integer('award_type'),
  points: integer('points'),
  individualShare: integer('individual_share'),
  icon: string('icon'),
  approver: string('approver'),
  description: longText('description'),
  name: shortText('name'),
  awardPoints: nested(VariableAwardPointsData, 'award_points'),
}) {}

export class ApproverConditionsNetwork extends record('ApproverConditionsNetwork', {
  approverConditionsData: nested(ApproverConditionsData, 'data'),
  success: integer('success'),
}) {}

export class NominationFieldData extends record('NominationFieldData', {
  nominatorInfo: string('nominator_info'),
  citation: longText('citation'),
  awardInfo: string('award_info'),
}) {}

export class RestrictionsData extends record('RestrictionsData', {
  feedPost: string('feed_post'),
  notification: string('notification'),
  profile: string('profile'),
  nominationFieldData: nested(NominationFieldData, 'nomination_fields'),
}) {}

export class PrivacySettingsData extends record('PrivacySettingsData', {
  restrictionControl: string('restriction_control'),
  restrictionsData: nested(RestrictionsData, 'restrictions'),
}) {}

export class NominationRecordData extends record('NominationRecordData', {
  id: string('_id'),
  rollbackStatus: integer('rollback_status'),
  awardId: string('award_id'),
  groupId: string('group_id'),
  citationMessage: longText('citation_message'),
  dateCreated: string('date_created'),
  status: string('status'),
  citationDraftData: anyValue('citation_draft_data'),
  citationEntityMap: anyValue('citation_entity_map'),
  jurySurveyId: anyValue('jury_survey_id'),
  juryList: list(anyValue(), 'jury_list'),
  additionalQuestions: list(anyValue(), 'additional_questions'),
  juryDetails: anyValue('jury_details'),
  attachments: list(AttachmentNetwork, 'attachments'),
  nominatorDetailsNetwork: nested(NominatorDetailsNetwork, 'nominator_details'),
  nomineeDetailsNetwork: nested(NomineeDetailsNetwork, 'nominee_details'),
  approverNetwork: list(NominationApproverNetwork, 'approver'),
  approverConditions: nested(ApproverConditionsNetwork, 'approver_conditions'),
  rollbackApprover: anyValue('rollback_approver'),
  allowCancelNomination: boolean('allow_cancel_nomination'),
  individualShare: integer('individual_share'),
  awardKindId: integer('award_kind_id'),
  points: integer('points'),
  currentLevel: integer('current_level'),
  totalLevel: integer('total_level'),
  approvalStatus: integer('approval_status'),
  awardType: integer('award_type'),
  isActionable: integer('is_actionable'),
  isUndoDecline: integer('is_undo_decline'),
  privacySettings: nested(PrivacySettingsData, 'privacy_settings'),
  isPrivateAward: integer('is_private_award'),
}) {}

export class NominationRecordById extends record('NominationRecordById', {
  success: integer('success'),
  uid: integer('uid'),
  nominationRecordData: nested(NominationRecordData, 'data'),
}) {}

export class NominationResponse extends reply('NominationResponse', 'NominationResponseData', {
  nominationRecordById: nested(NominationRecordById, 'nominationRecordById'),
}) {}

export class DisabledNomineeData extends record('DisabledNomineeData', {
  userId: integer('user_id'),
  employeeFullName: shortText('employee_full_name'),
  employeeEmail: string('employee_email'),
  profileImageData: string('profile_image_dp'),
}) {}

export class CreateNominationData extends record('CreateNominationData', {
  success: anyValue('success'),
  message: string('message'),
  appreciationId: string('appreciation_id'),
  disableNomineeData: list(DisabledNomineeData, 'disable_nominee_list'),
}) {}

/** The response of all mutations of nominations. Each of them fills a different field. */
export class CreateNominationResponseData extends reply(
  'CreateNominationResponseData',
  'CreateNominationResponse',
  {
    createNominationData: nested(CreateNominationData, 'createNomination'),
    updateNominationV1: nested(CreateNominationData, 'updateNominationV1'),
    retryNominationV1: nested(CreateNominationData, 'retryNominationV1'),
    updateNomination: nested(CreateNominationData, 'updateNomination'),
    createNominationV1: nested(CreateNominationData, 'createNominationV1'),
  },
) {}

export class CreateRollbackRequest extends record('CreateRollbackRequest', {
  success: anyValue('success'),
  message: string('message'),
  rollbackRequestId: string('rollback_request_id'),
  status: string('status'),
}) {}

export class CreateRollbackResponseData extends reply(
  'CreateRollbackResponseData',
  'CreateRollbackResponse',
  {
    createRollbackRequest: nested(CreateRollbackRequest, 'createRollbackRequest'),
  },
) {}

export class SuggestionComments extends record('SuggestionComments', {
  caseType: string('case'),
  userNamesList: list(string(), 'userNames'),
  comment: string('comment'),
}) {}

export class PredefinedApproverComments extends record('PredefinedApproverComments', {
  success: integer('success'),
  suggestionComments: list(SuggestionComments, 'result'),
}) {}

export class ApproverSuggestionResponseData extends reply(
  'ApproverSuggestionResponseData',
  'PredefinedApproverCommentsData',
  {
    predefinedApproverComments: nested(PredefinedApproverComments, 'predefined_approver_comments'),
  },
) {}

export class SelectApproverData extends record('SelectApproverData', {
  success: integer('success'),
  selectApproverDataModel: list(SelectApproverDataModel, 'data'),
}) {}

export class SelectApproverResponseData extends reply(
  'SelectApproverResponseData',
  'FetchApproverDataResponse',
  {
    selectApproverData: nested(SelectApproverData, 'fetch_next_level_approver_revised'),
  },
) {}

export class BadgeNetwork extends record('BadgeNetwork', {
  hashtag: shortText('hashtag'),
}) {}

/** The author of a core value post, or a person tagged in it. */
export class CreatedByNetwork extends record('CreatedByNetwork', {
  employeeFullName: shortText('employee_full_name'),
  profileImageDp: string('profile_image_dp'),
  userId: string('user_id'),
}) {}

/** A post that presents a core value. */
export class CoreValueNetwork extends record('CoreValueNetwork', {
  attachments: list(AttachmentNetwork, 'attachments'),
  badges: list(BadgeNetwork, 'badges'),
  createdBy: nested(CreatedByNetwork, 'created_by'),
  feedId: string('feed_id'),
  groupId: string('group_id'),
  message: string('message'),
  tags: list(CreatedByNetwork, 'tags'),
  updatedAt: string('updated_at'),
}) {}

export class SearchValueCard extends record('SearchValueCard', {
  success: integer('success'),
  message: string('message'),
  coreValueData: list(CoreValueNetwork, 'data'),
}) {}

export class CoreValueResponseData extends reply('CoreValueResponseData', 'SearchValueCardData', {
  searchValueCard: nested(SearchValueCard, 'searchValueCard'),
}) {}

export class GetBadge extends record('GetBadge', {
  badgeId: integer('badge_id'),
  hashtag: shortText('hashtag'),
  badgeName: shortText('badge_name'),
}) {}

export class TagsListData extends reply('TagsListData', 'DataTags', {
  getBadges: list(GetBadge, 'getBadges'),
}) {}
