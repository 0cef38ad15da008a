import { Outcome } from '#/core/operations/outcome';
import { reply } from '#/core/operations/reply';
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

export class AccountSettingChangePassword extends reply(
  'AccountSettingChangePassword',
  'ChangePasswordData',
  {
    resetPassword: nested(ResetPassword, 'resetPassword'),
  },
) {}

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

export class AccountSettingUserDetails extends reply(
  'AccountSettingUserDetails',
  'AccountSettingUserDetailsData',
  {
    fetchUserDetails: nested(AccountSettingFetchUserDetails, 'fetchUserDetails'),
  },
) {}

export class UpdateLanguageResponse extends reply(
  'UpdateLanguageResponse',
  'UpdateLanguageResponseData',
  {
    updateLanguagePreference: truth('updateLanguagePreference'),
  },
) {}

export class EmployeeUseDetails extends reply('EmployeeUseDetails', 'DataUser', {
  userDetails: nested(UserDetailsDataNetwork, 'user_details'),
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

export class UserTrackerDataResponse extends reply('UserTrackerDataResponse', 'UserTrackerData', {
  getTrackingId: nested(GetTrackingData, 'getTrackingId'),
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

export class DiyStatusResponse extends reply('DiyStatusResponse', 'DiyData', {
  checkOnboardingStatus: nested(CheckOnboardingStatus, 'checkOnboardingStatus'),
}) {}

export class DiyLinkSentResponse extends reply('DiyLinkSentResponse', 'DiyLinkData', {
  sendLogInLinkOnMail: nested(Outcome, 'sendLogInLinkOnMail'),
}) {}

export class SSOToken extends record('SSOToken', {
  token: text('token').secret(),
  landingPage: text('landing_page').secret(),
}) {}

export class SSOTokenNetwork extends reply('SSOTokenNetwork', 'SSOTokenData', {
  ssoToken: nested(SSOToken, 'ssoToken'),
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

export class LinkedinResponseData extends reply('LinkedinResponseData', 'DataLinkedin', {
  userIntegrationAuthStatus: nested(UserIntegrationAuthStatus, 'user_integration_auth_status'),
}) {}

export class LinkedinLogoutResponseData extends reply(
  'LinkedinLogoutResponseData',
  'DataLinkedinLogout',
  {
    userIntegrationAuthDisable: nested(Outcome, 'user_integration_auth_disable'),
  },
) {}

export class LinkedinMessageResponseData extends reply(
  'LinkedinMessageResponseData',
  'DataLinkedinMessage',
  {
    userIntegrationPostOnSocial: nested(Outcome, 'user_integration_post_on_social'),
  },
) {}
