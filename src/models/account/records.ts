import { asText } from '#/core/records/conversions';
import { anything, integer, nested, text, truth } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  AccountSettingFetchUserDetails,
  CheckOnboardingStatus,
  ResetPassword,
  UserIntegrationAuthStatus,
  ValidateUserIdentityData,
} from './replies';

/** What the service answers to the identity check and to the password check. */
export class ValidateUserModel extends record('ValidateUserModel', {
  email: text(),
  loginType: text(),
  success: integer().or(-1),
  authToken: text().secret(),
  errorCode: text(),
  errorMsg: text(),
  samlLink: text(),
}) {}

/** How far a self-registered user has come with the introduction. */
export class DiyCheckStatusModel extends record('DiyCheckStatusModel', {
  success: integer(),
  welcomeScreen: truth(),
  stepScreen: truth(),
  stepCompleted: integer(),
  totalStep: integer(),
  errorMessageId: text(),
  message: text(),
  isSkippedAllow: integer(),
  userSignupSource: text(),
}) {}

export class AccountSettingFetchUserDetailsModel extends record(
  'AccountSettingFetchUserDetailsModel',
  {
    firstName: text(),
    lastName: text(),
    email: text(),
    profileImageDp: text(),
    profileImageCover: text(),
    contact: text(),
    userLoginType: text(),
    pwdAvailable: truth(),
    languagePreference: text(),
  },
) {}

class ResetPasswordModel extends record('ResetPasswordModel', {
  success: integer(),
  errcodeMessageId: text(),
  errcode: text(),
}) {}

/** Where the rewards store opens for the user. The address already signs them in. */
export class StoreLandingPage extends record('StoreLandingPage', {
  landingPage: text().secret(),
}) {}

/** The account of a social network that the user has connected. */
export class AuthDataEntity extends record('AuthDataEntity', {
  id: text(),
  name: text(),
  profilePicture: text(),
}) {}

class UserIntegrationAuthStatusEntity extends record('UserIntegrationAuthStatusEntity', {
  success: integer(),
  message: text(),
  sessionExpired: anything(),
  authData: nested(AuthDataEntity),
}) {}

export const toValidateUserModel = mapper(ValidateUserIdentityData, ValidateUserModel, {
  email: ({ userDetailsData }) => userDetailsData?.email,
  loginType: ({ userDetailsData }) => userDetailsData?.userLoginType,
  errorCode: ({ errCode }) => asText(errCode),
  errorMsg: ({ errmsg }) => asText(errmsg),
});

export const toDiyCheckStatusModel = mapper(CheckOnboardingStatus, DiyCheckStatusModel);

export const toAccountSettingFetchUserDetailsModel = mapper(
  AccountSettingFetchUserDetails,
  AccountSettingFetchUserDetailsModel,
);

export const toResetPasswordModel = mapper(ResetPassword, ResetPasswordModel);

export const toUserIntegrationAuthStatusEntity = mapper(
  UserIntegrationAuthStatus,
  UserIntegrationAuthStatusEntity,
);
