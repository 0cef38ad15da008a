/*
 * Declares the JSON shapes of the answers about a person's profile, picture upload, profile
 * update, appreciations, awards and own posts. The quoted string in a field is the key in the JSON
 * and the property name is what the code uses, so the two may differ. Small records are nested in
 * or listed by larger ones, up to an outermost type for a whole answer. The order matters: a class
 * is passed as a value while the module loads, so it must be declared above the record that uses
 * it, or loading throws a ReferenceError.
 */
import { reply } from '#/core/operations/reply';
import { boolean, integer, list, longText, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetail } from '#/models/feed/replies';

/**
 * The quoted keys belong to the JSON format and are read as spelled here, for example `langauage`
 * and `linkdin_url`. Changing such a string changes which member is read, whereas a property can
 * be renamed together with its uses. The three visibility settings are integers, not booleans.
 */
export class UserProfileDetail extends record('UserProfileDetail', {
  interest: longText('interest'),
  bio: longText('bio'),
  skills: longText('skills'),
  langauage: shortText('langauage'),
  linkdinUrl: string('linkdin_url'),
  facebookUrl: string('facebook_url'),
  instagramUrl: string('instagram_url'),
  twitterUrl: string('twitter_url'),
  presonalWebsite: string('presonal_website'),
  primaryMobileVisibility: integer('primary_mobile_visibility'),
  joindateVisibility: integer('joindate_visibility'),
  birthdateVisibility: integer('birthdate_visibility'),
}) {}

/**
 * The balance is text, so code that calculates with it has to convert it first: '5' + 1 is '51' in
 * JavaScript.
 */
export class PointsBalance extends record('PointsBalance', {
  balance: string('balance'),
}) {}

/** The profile of a user. */
export class DatumUser extends record('DatumUser', {
  employeeFirstName: shortText('employee_first_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeEmail: string('employee_email'),
  employeePrimaryMobile: string('employee_primary_mobile'),
  employeeAlternateEmail: string('employee_alternate_email'),
  profileImageDp: string('profile_image_dp'),
  designationName: shortText('designation_name'),
  departmentName: shortText('department_name'),
  employeeJoindate: string('employee_joindate'),
  employeeBirthdate: string('employee_birthdate'),
  leaderboardrank: integer('leaderboardrank'),
  sendbirduserid: string('sendbirduserid'),
  gender: integer('gender'),
  orgChartAccess: boolean('orgChartAccess'),
  userProfileDetails: list(UserProfileDetail, 'userProfileDetails'),
  pointsBalance: list(PointsBalance, 'points_balance'),
}) {}

/**
 * The user comes as a list even though one profile is fetched, so a reader has to take an item
 * from `data` and allow for an empty list.
 */
export class FetchuserdetailById extends record('FetchuserdetailById', {
  success: integer('success'),
  data: list(DatumUser, 'data'),
}) {}

export class ProfileUserResponseData extends reply('ProfileUserResponseData', 'DataProfileUser', {
  fetchuserdetailById: nested(FetchuserdetailById, 'fetchuserdetailById'),
}) {}

export class UploadProfilePictureResponseModel extends record('UploadProfilePictureResponseModel', {
  profileImage: string('profile_image'),
  success: string('success'),
}) {}

/**
 * The property and its key have different names here: the model is read from
 * `updateuserprofileimage`.
 */
export class UploadProfilePictureResponseData extends record('UploadProfilePictureResponseData', {
  uploadProfilePictureResponseModel: nested(
    UploadProfilePictureResponseModel,
    'updateuserprofileimage',
  ),
}) {}

/**
 * This is built with `record` and not with `reply`, so it declares the `data` member itself. The
 * address of the new picture is thus read from `data.updateuserprofileimage.profile_image`.
 */
export class UploadProfilePictureResponse extends record('UploadProfilePictureResponse', {
  data: nested(UploadProfilePictureResponseData, 'data'),
  message: string('message'),
}) {}

/**
 * Here `success` is text, while `FetchuserdetailById` has an integer. A comparison such as `=== 1`
 * fits only the latter.
 */
export class UpdateUserPiDetails extends record('UpdateUserPiDetails', {
  success: string('success'),
}) {}

export class UserProfileUpdateResponseData extends reply(
  'UserProfileUpdateResponseData',
  'DataUserUpdate',
  {
    updateUserPiDetails: nested(UpdateUserPiDetails, 'updateUserPiDetails'),
  },
) {}

export class GivenBy extends record('GivenBy', {
  employeeFullName: shortText('employee_full_name'),
  profileImageDp: string('profile_image_dp'),
}) {}

/**
 * Two keys that look alike hold different things: `given_by` is a plain text and `givenBy` is a
 * record. From {"given_by": "A", "givenBy": {"employee_full_name": "B"}}, `givenByName` becomes
 * 'A' and `givenBy.employeeFullName` becomes 'B'.
 */
export class ReceivedAppreciation extends record('ReceivedAppreciation', {
  badgeIcon: string('badge_icon'),
  badgeName: shortText('badge_name'),
  badgeDate: string('badge_date'),
  citationMessage: longText('citation_message'),
  feedId: string('feed_id'),
  groupId: string('group_id'),
  givenByName: shortText('given_by'),
  givenBy: nested(GivenBy, 'givenBy'),
}) {}

export class FetchUserAppreciations extends record('FetchUserAppreciations', {
  receivedAppreciationCount: integer('receivedAppreciationCount'),
  receivedAppreciations: list(ReceivedAppreciation, 'receivedAppreciations'),
}) {}

export class UserAppreciationResponseData extends reply(
  'UserAppreciationResponseData',
  'DataUserAppreciation',
  {
    fetchUserAppreciations: nested(FetchUserAppreciations, 'fetchUserAppreciations'),
  },
) {}

/**
 * Has the same keys as `GivenBy` but is a separate type, so a change to one doesn't reach the
 * other.
 */
export class NominatedBy extends record('NominatedBy', {
  employeeFullName: shortText('employee_full_name'),
  profileImageDp: string('profile_image_dp'),
}) {}

export class AwardDetailsInfo extends record('AwardDetailsInfo', {
  name: shortText('name'),
  icon: string('icon'),
}) {}

/**
 * `nominatedby` and `nominatedBy` differ only in the case of one letter, both as properties and as
 * JSON keys. The first is a text, the second a record with the name and picture.
 */
export class ReceviedAward extends record('ReceviedAward', {
  awardedDate: string('awarded_date'),
  citationMessage: longText('citation_message'),
  nominatedby: shortText('nominatedby'),
  nominatedBy: nested(NominatedBy, 'nominatedBy'),
  awardDetails: nested(AwardDetailsInfo, 'awardDetails'),
  feedUrl: string('feed_url'),
}) {}

export class FetchUserRewardsAndRecognition extends record('FetchUserRewardsAndRecognition', {
  receviedAwardCount: integer('receviedAwardCount'),
  receviedAward: list(ReceviedAward, 'receviedAward'),
}) {}

export class UserRewardRecognitionResponseData extends reply(
  'UserRewardRecognitionResponseData',
  'DataUserRewardRecognition',
  {
    fetchUserRewardsAndRecognition: nested(
      FetchUserRewardsAndRecognition,
      'fetchUserRewardsAndRecognition',
    ),
  },
) {}

/**
 * `success` is 0 if the response lacks it, so a missing value can't be told from a 0 that was
 * sent. The posts are read from the key `data`.
 */
export class DiscussionOnGroup extends record('DiscussionOnGroup', {
  success: integer('success').withDefault(0),
  postDetails: list(PostDetail, 'data'),
}) {}

export class UserCreatedFeeds extends reply('UserCreatedFeeds', 'FeedData', {
  discussionOnGroup: nested(DiscussionOnGroup, 'disscusionOnGroup'),
}) {}
