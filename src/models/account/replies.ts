import { anything, integer, nested, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { UserDetailsDataNetwork } from '#/models/people/replies';

export class UserDetailsData extends record('UserDetailsData', {
  firstName: words('first_name'),
  userLoginType: text('user_login_type'),
  email: text('email'),
  isVisitedStatus: integer('is_visited_status'),
}) {}

export class ValidateUserIdentityData extends record('ValidateUserIdentityData', {
  success: integer('success'),
  errCode: anything('errcode'),
  errmsg: anything('errmsg'),
  samlLink: text('saml_link'),
  authToken: text('auth_token').secret(),
  userDetailsData: nested(UserDetailsData, 'user_details'),
}) {}

/** The identity check fills the first field, the password check the second. */
export class ValidateUserIdentity extends record('ValidateUserIdentity', {
  validateUserIdentityData: nested(ValidateUserIdentityData, 'validateUserIdentity'),
  validatePasswordData: nested(ValidateUserIdentityData, 'validatePassword'),
}) {}

export class ValidateUserResponseData extends record('ValidateUserResponseData', {
  validateUserIdentity: nested(ValidateUserIdentity, 'data'),
}) {}

export class ADFSResponseData extends record('ADFSResponseData', {
  success: integer('success').or(0),
  token: text('a_t').secret(),
  message: text('message'),
}) {}

export class ResetPassword extends record('ResetPassword', {
  success: integer('success'),
  errcodeMessageId: text('errcode_message_id'),
  errcode: text('errcode'),
}) {}

export class ChangePasswordData extends record('ChangePasswordData', {
  resetPassword: nested(ResetPassword, 'resetPassword'),
}) {}

export class AccountSettingChangePassword extends record('AccountSettingChangePassword', {
  data: nested(ChangePasswordData, 'data'),
}) {}

export class AccountSettingFetchUserDetails extends record('AccountSettingFetchUserDetails', {
  firstName: words('first_name'),
  lastName: words('last_name'),
  email: text('email'),
  profileImageDp: text('profile_image_dp'),
  profileImageCover: text('profile_image_cover'),
  contact: text('contact'),
  userLoginType: text('user_login_type'),
  pwdAvailable: truth('pwd_available'),
  languagePreference: text('language_preference'),
}) {}

export class AccountSettingUserDetailsData extends record('AccountSettingUserDetailsData', {
  fetchUserDetails: nested(AccountSettingFetchUserDetails, 'fetchUserDetails'),
}) {}

export class AccountSettingUserDetails extends record('AccountSettingUserDetails', {
  data: nested(AccountSettingUserDetailsData, 'data'),
}) {}

export class UpdateLanguageResponseData extends record('UpdateLanguageResponseData', {
  updateLanguagePreference: truth('updateLanguagePreference'),
}) {}

export class UpdateLanguageResponse extends record('UpdateLanguageResponse', {
  data: nested(UpdateLanguageResponseData, 'data'),
}) {}

export class DataUser extends record('DataUser', {
  userDetails: nested(UserDetailsDataNetwork, 'user_details'),
}) {}

export class EmployeeUseDetails extends record('EmployeeUseDetails', {
  data: nested(DataUser, 'data'),
}) {}

/** The user's attributes for the analytics services. */
export class GoogleTracker extends record('GoogleTracker', {
  userId: text('user_id'),
  userRole: text('user_role'),
  accountId: text('account_id'),
  accountName: words('account_name'),
  email: text('email'),
  firstName: words('first_name'),
  userCreationDate: text('userCreationDate'),
  perks: integer('perks'),
  loans: integer('loans'),
  appreciate: integer('appreciate'),
  accountPlan: text('account_plan'),
  accountCreator: integer('account_creator'),
  isPaying: integer('is_paying'),
  paidAccount: text('paid_account'),
  paidAccountV2: text('paid_account_v2'),
  fullName: words('full_name'),
  userLocale: text('user_locale'),
  language: text('language'),
  customerSource: text('customer_source'),
}) {}

export class GetTrackingData extends record('GetTrackingData', {
  googleTracker: nested(GoogleTracker, 'googleTracker'),
}) {}

export class UserTrackerData extends record('UserTrackerData', {
  getTrackingId: nested(GetTrackingData, 'getTrackingId'),
}) {}

export class UserTrackerDataResponse extends record('UserTrackerDataResponse', {
  data: nested(UserTrackerData, 'data'),
}) {}

export class CheckOnboardingStatus extends record('CheckOnboardingStatus', {
  success: integer('success'),
  welcomeScreen: truth('welcome_screen'),
  stepScreen: truth('step_screen'),
  stepCompleted: integer('step_completed'),
  totalStep: integer('total_step'),
  errorMessageId: text('error_message_id'),
  message: text('message'),
  isSkippedAllow: integer('is_skipped_allow'),
  userSignupSource: text('user_signup_source'),
}) {}

export class DiyData extends record('DiyData', {
  checkOnboardingStatus: nested(CheckOnboardingStatus, 'checkOnboardingStatus'),
}) {}

export class DiyStatusResponse extends record('DiyStatusResponse', {
  data: nested(DiyData, 'data'),
}) {}

export class SendLogInLinkOnMail extends record('SendLogInLinkOnMail', {
  success: integer('success'),
  message: text('message'),
}) {}

export class DiyLinkData extends record('DiyLinkData', {
  sendLogInLinkOnMail: nested(SendLogInLinkOnMail, 'sendLogInLinkOnMail'),
}) {}

export class DiyLinkSentResponse extends record('DiyLinkSentResponse', {
  data: nested(DiyLinkData, 'data'),
}) {}

export class SSOToken extends record('SSOToken', {
  token: text('token').secret(),
  landingPage: text('landing_page').secret(),
}) {}

export class SSOTokenData extends record('SSOTokenData', {
  ssoToken: nested(SSOToken, 'ssoToken'),
}) {}

export class SSOTokenNetwork extends record('SSOTokenNetwork', {
  data: nested(SSOTokenData, 'data'),
}) {}

export class AuthData extends record('AuthData', {
  id: text('id'),
  name: words('name'),
  profilePicture: text('profile_picture'),
}) {}

export class UserIntegrationAuthStatus extends record('UserIntegrationAuthStatus', {
  success: integer('success'),
  message: text('message'),
  sessionExpired: anything('session_expired'),
  authData: nested(AuthData, 'auth_data'),
}) {}

export class DataLinkedin extends record('DataLinkedin', {
  userIntegrationAuthStatus: nested(UserIntegrationAuthStatus, 'user_integration_auth_status'),
}) {}

export class LinkedinResponseData extends record('LinkedinResponseData', {
  data: nested(DataLinkedin, 'data'),
}) {}

export class UserIntegrationAuthDisable extends record('UserIntegrationAuthDisable', {
  success: integer('success'),
  message: text('message'),
}) {}

export class DataLinkedinLogout extends record('DataLinkedinLogout', {
  userIntegrationAuthDisable: nested(UserIntegrationAuthDisable, 'user_integration_auth_disable'),
}) {}

export class LinkedinLogoutResponseData extends record('LinkedinLogoutResponseData', {
  data: nested(DataLinkedinLogout, 'data'),
}) {}

export class UserIntegrationPostOnSocial extends record('UserIntegrationPostOnSocial', {
  success: integer('success'),
  message: text('message'),
}) {}

export class DataLinkedinMessage extends record('DataLinkedinMessage', {
  userIntegrationPostOnSocial: nested(
    UserIntegrationPostOnSocial,
    'user_integration_post_on_social',
  ),
}) {}

export class LinkedinMessageResponseData extends record('LinkedinMessageResponseData', {
  data: nested(DataLinkedinMessage, 'data'),
}) {}
