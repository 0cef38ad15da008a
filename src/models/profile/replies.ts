import { reply } from '#/core/operations/reply';
import { integer, list, nested, prose, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetail } from '#/models/feed/replies';

export class UserProfileDetail extends record('UserProfileDetail', {
  interest: prose('interest'),
  bio: prose('bio'),
  skills: prose('skills'),
  langauage: words('langauage'),
  linkdinUrl: text('linkdin_url'),
  facebookUrl: text('facebook_url'),
  instagramUrl: text('instagram_url'),
  twitterUrl: text('twitter_url'),
  presonalWebsite: text('presonal_website'),
  primaryMobileVisibility: integer('primary_mobile_visibility'),
  joindateVisibility: integer('joindate_visibility'),
  birthdateVisibility: integer('birthdate_visibility'),
}) {}

export class PointsBalance extends record('PointsBalance', {
  balance: text('balance'),
}) {}

/** One user's profile. */
export class DatumUser extends record('DatumUser', {
  employeeFirstName: words('employee_first_name'),
  employeeMiddleName: words('employee_middle_name'),
  employeeLastName: words('employee_last_name'),
  employeeEmail: text('employee_email'),
  employeePrimaryMobile: text('employee_primary_mobile'),
  employeeAlternateEmail: text('employee_alternate_email'),
  profileImageDp: text('profile_image_dp'),
  designationName: words('designation_name'),
  departmentName: words('department_name'),
  employeeJoindate: text('employee_joindate'),
  employeeBirthdate: text('employee_birthdate'),
  leaderboardrank: integer('leaderboardrank'),
  sendbirduserid: text('sendbirduserid'),
  gender: integer('gender'),
  orgChartAccess: truth('orgChartAccess'),
  userProfileDetails: list(UserProfileDetail, 'userProfileDetails'),
  pointsBalance: list(PointsBalance, 'points_balance'),
}) {}

export class FetchuserdetailById extends record('FetchuserdetailById', {
  success: integer('success'),
  data: list(DatumUser, 'data'),
}) {}

export class ProfileUserResponseData extends reply('ProfileUserResponseData', 'DataProfileUser', {
  fetchuserdetailById: nested(FetchuserdetailById, 'fetchuserdetailById'),
}) {}

export class UploadProfilePictureResponseModel extends record('UploadProfilePictureResponseModel', {
  profileImage: text('profile_image'),
  success: text('success'),
}) {}

export class UploadProfilePictureResponseData extends record('UploadProfilePictureResponseData', {
  uploadProfilePictureResponseModel: nested(
    UploadProfilePictureResponseModel,
    'updateuserprofileimage',
  ),
}) {}

export class UploadProfilePictureResponse extends record('UploadProfilePictureResponse', {
  data: nested(UploadProfilePictureResponseData, 'data'),
  message: text('message'),
}) {}

export class UpdateUserPiDetails extends record('UpdateUserPiDetails', {
  success: text('success'),
}) {}

export class UserProfileUpdateResponseData extends reply(
  'UserProfileUpdateResponseData',
  'DataUserUpdate',
  {
    updateUserPiDetails: nested(UpdateUserPiDetails, 'updateUserPiDetails'),
  },
) {}

export class GivenBy extends record('GivenBy', {
  employeeFullName: words('employee_full_name'),
  profileImageDp: text('profile_image_dp'),
}) {}

export class ReceivedAppreciation extends record('ReceivedAppreciation', {
  badgeIcon: text('badge_icon'),
  badgeName: words('badge_name'),
  badgeDate: text('badge_date'),
  citationMessage: prose('citation_message'),
  feedId: text('feed_id'),
  groupId: text('group_id'),
  givenByName: words('given_by'),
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

export class NominatedBy extends record('NominatedBy', {
  employeeFullName: words('employee_full_name'),
  profileImageDp: text('profile_image_dp'),
}) {}

export class AwardDetailsInfo extends record('AwardDetailsInfo', {
  name: words('name'),
  icon: text('icon'),
}) {}

export class ReceviedAward extends record('ReceviedAward', {
  awardedDate: text('awarded_date'),
  citationMessage: prose('citation_message'),
  nominatedby: words('nominatedby'),
  nominatedBy: nested(NominatedBy, 'nominatedBy'),
  awardDetails: nested(AwardDetailsInfo, 'awardDetails'),
  feedUrl: text('feed_url'),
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

export class DiscussionOnGroup extends record('DiscussionOnGroup', {
  success: integer('success').or(0),
  postDetails: list(PostDetail, 'data'),
}) {}

export class UserCreatedFeeds extends reply('UserCreatedFeeds', 'FeedData', {
  discussionOnGroup: nested(DiscussionOnGroup, 'disscusionOnGroup'),
}) {}
