import { toText } from '#/core/records/conversions';
import { integer, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import {
  AccountSettingFetchUserDetails,
  AuthData,
  CheckOnboardingStatus,
  ResetPassword,
  UserIntegrationAuthStatus,
  ValidateUserIdentityData,
} from './replies';

/** The result of the identity check and of the password check. */
export class ValidateUserModel extends record('ValidateUserModel', {
  email: string(),
  loginType: string(),
  success: integer().withDefault(-1),
  authToken: string().secret(),
  errorCode: string(),
  errorMsg: string(),
  samlLink: string(),
}) {}

/** The progress of a self-registered user through the introduction. */
export class DiyCheckStatusModel extends record(
  'DiyCheckStatusModel',
  requiredFields(CheckOnboardingStatus),
) {}

export class AccountSettingFetchUserDetailsModel extends record(
  'AccountSettingFetchUserDetailsModel',
  requiredFields(AccountSettingFetchUserDetails),
) {}

class ResetPasswordModel extends record('ResetPasswordModel', requiredFields(ResetPassword)) {}

/** The URL of the rewards store. It is secret, because it signs the user in. */
export class StoreLandingPage extends record('StoreLandingPage', {
  landingPage: string().secret(),
}) {}

/** The account of a social network that the user has connected. */
export class AuthDataEntity extends record('AuthDataEntity', requiredFields(AuthData)) {}

class UserIntegrationAuthStatusEntity extends record('UserIntegrationAuthStatusEntity', {
  ...requiredFields(UserIntegrationAuthStatus),
  authData: nested(AuthDataEntity),
}) {}

export const toValidateUserModel = mapper(ValidateUserIdentityData, ValidateUserModel, {
  email: ({ userDetailsData }) => userDetailsData?.email,
  loginType: ({ userDetailsData }) => userDetailsData?.userLoginType,
  errorCode: ({ errCode }) => toText(errCode),
  errorMsg: ({ errmsg }) => toText(errmsg),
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
