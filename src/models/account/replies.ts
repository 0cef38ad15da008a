/*
 * Describes the backend's replies about the account, from sign-in and passwords to analytics,
 * onboarding and connected networks. Each field pairs a property name with the key that the
 * backend uses, and `nested` descends into an inner object. Classes built with `reply` are the
 * outermost level that the operations refer to, and their fields are read under `data`. Several
 * inner classes also lend their fields to the app's own records through `requiredFields`, so a
 * change to them reaches further than the reply.
 */
import { Outcome } from '#/core/operations/mutationOutcome';
import { reply } from '#/core/operations/reply';
import { anyValue, boolean, integer, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { UserDetailsDataNetwork } from '#/models/people/replies';

/**
 * Arrives under `user_details` in the identity reply. `toValidateUserModel` lifts `email` and
 * `userLoginType` out of it, and passes `undefined` for both if it is absent.
 */
export class UserDetailsData extends record('UserDetailsData', {
  firstName: shortText('first_name'),
  userLoginType: string('user_login_type'),
  email: string('email'),
  isVisitedStatus: integer('is_visited_status'),
}) {}

/**
 * Shared by the identity check and the password check. The error code and message accept any value
 * here, and `toValidateUserModel` turns them into text. The default of -1 for `success` is set in
 * `ValidateUserModel`, not here.
 */
export class ValidateUserIdentityData extends record('ValidateUserIdentityData', {
  success: integer('success'),
  errCode: anyValue('errcode'),
  errmsg: anyValue('errmsg'),
  samlLink: string('saml_link'),
  authToken: string('auth_token').secret(),
  userDetailsData: nested(UserDetailsData, 'user_details'),
}) {}

/** The identity check fills the first field, the password check the second. */
export class ValidateUserIdentity extends record('ValidateUserIdentity', {
  validateUserIdentityData: nested(ValidateUserIdentityData, 'validateUserIdentity'),
  validatePasswordData: nested(ValidateUserIdentityData, 'validatePassword'),
}) {}

/**
 * The property is called `validateUserIdentity` but holds the whole `data` object, so the identity
 * check is found at `validateUserIdentity.validateUserIdentityData`.
 */
export class ValidateUserResponseData extends record('ValidateUserResponseData', {
  validateUserIdentity: nested(ValidateUserIdentity, 'data'),
}) {}

/**
 * A missing `success` reads as 0 here, but as -1 in `ValidateUserModel`.
 */
export class ADFSResponseData extends record('ADFSResponseData', {
  success: integer('success').withDefault(0),
  token: string('a_t').secret(),
  message: string('message'),
}) {}

/**
 * `ResetPasswordModel` takes its fields from here, so a change also reaches the result of
 * `changePassword`.
 */
export class ResetPassword extends record('ResetPassword', {
  success: integer('success'),
  errcodeMessageId: string('errcode_message_id'),
  errcode: string('errcode'),
}) {}

export class AccountSettingChangePassword extends reply(
  'AccountSettingChangePassword',
  'ChangePasswordData',
  {
    resetPassword: nested(ResetPassword, 'resetPassword'),
  },
) {}

export class AccountSettingFetchUserDetails extends record('AccountSettingFetchUserDetails', {
  firstName: shortText('first_name'),
  lastName: shortText('last_name'),
  email: string('email'),
  profileImageDp: string('profile_image_dp'),
  profileImageCover: string('profile_image_cover'),
  contact: string('contact'),
  userLoginType: string('user_login_type'),
  pwdAvailable: boolean('pwd_available'),
  languagePreference: string('language_preference'),
}) {}

export class AccountSettingUserDetails extends reply(
  'AccountSettingUserDetails',
  'AccountSettingUserDetailsData',
  {
    fetchUserDetails: nested(AccountSettingFetchUserDetails, 'fetchUserDetails'),
  },
) {}

/**
 * The answer is a plain boolean directly under `data`, without a nested object that could carry a
 * message or an error code.
 */
export class UpdateLanguageResponse extends reply(
  'UpdateLanguageResponse',
  'UpdateLanguageResponseData',
  {
    updateLanguagePreference: boolean('updateLanguagePreference'),
  },
) {}

/**
 * The key is `user_details` here but `fetchUserDetails` in `AccountSettingUserDetails`. The two
 * calls also describe the user with different classes.
 */
export class EmployeeUseDetails extends reply('EmployeeUseDetails', 'DataUser', {
  userDetails: nested(UserDetailsDataNetwork, 'user_details'),
}) {}

/** The attributes of the user for the analytics services. */
export class GoogleTracker extends record('GoogleTracker', {
  userId: string('user_id'),
  userRole: string('user_role'),
  accountId: string('account_id'),
  accountName: shortText('account_name'),
  email: string('email'),
  firstName: shortText('first_name'),
  userCreationDate: string('userCreationDate'),
  perks: integer('perks'),
  loans: integer('loans'),
  appreciate: integer('appreciate'),
  accountPlan: string('account_plan'),
  accountCreator: integer('account_creator'),
  isPaying: integer('is_paying'),
  paidAccount: string('paid_account'),
  paidAccountV2: string('paid_account_v2'),
  fullName: shortText('full_name'),
  userLocale: string('user_locale'),
  language: string('language'),
  customerSource: string('customer_source'),
}) {}

export class GetTrackingData extends record('GetTrackingData', {
  googleTracker: nested(GoogleTracker, 'googleTracker'),
}) {}

export class UserTrackerDataResponse extends reply('UserTrackerDataResponse', 'UserTrackerData', {
  getTrackingId: nested(GetTrackingData, 'getTrackingId'),
}) {}

/**
 * `DiyCheckStatusModel` takes over these fields, and its mapper has no entries of its own, so a
 * property renamed here is renamed for readers of the model too.
 */
export class CheckOnboardingStatus extends record('CheckOnboardingStatus', {
  success: integer('success'),
  welcomeScreen: boolean('welcome_screen'),
  stepScreen: boolean('step_screen'),
  stepCompleted: integer('step_completed'),
  totalStep: integer('total_step'),
  errorMessageId: string('error_message_id'),
  message: string('message'),
  isSkippedAllow: integer('is_skipped_allow'),
  userSignupSource: string('user_signup_source'),
}) {}

export class DiyStatusResponse extends reply('DiyStatusResponse', 'DiyData', {
  checkOnboardingStatus: nested(CheckOnboardingStatus, 'checkOnboardingStatus'),
}) {}

export class DiyLinkSentResponse extends reply('DiyLinkSentResponse', 'DiyLinkData', {
  sendLogInLinkOnMail: nested(Outcome, 'sendLogInLinkOnMail'),
}) {}

/**
 * Secrecy is declared for each record separately: `StoreLandingPage` marks its own copy of
 * `landingPage` again.
 */
export class SSOToken extends record('SSOToken', {
  token: string('token').secret(),
  landingPage: string('landing_page').secret(),
}) {}

export class SSOTokenNetwork extends reply('SSOTokenNetwork', 'SSOTokenData', {
  ssoToken: nested(SSOToken, 'ssoToken'),
}) {}

export class AuthData extends record('AuthData', {
  id: string('id'),
  name: shortText('name'),
  profilePicture: string('profile_picture'),
}) {}

/**
 * `UserIntegrationAuthStatusEntity` spreads these fields first and then replaces `authData` with
 * its own nested record. The order matters there, because the later key wins.
 */
export class UserIntegrationAuthStatus extends record('UserIntegrationAuthStatus', {
  success: integer('success'),
  message: string('message'),
  sessionExpired: anyValue('session_expired'),
  authData: nested(AuthData, 'auth_data'),
}) {}

/**
 * The outer key is in snake case here and in the two replies below, unlike `fetchUserDetails` or
 * `ssoToken`, so a key can't be derived from its property name.
 */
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
