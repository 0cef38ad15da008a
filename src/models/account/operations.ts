/*
 * Declares the backend calls for the user's account, password, language, onboarding, store sign-in
 * and connected social network. A call names its query and the reply class from `replies` that
 * describes the response, and builds variables where it takes input. Where `result` is given, it
 * turns that reply into a record or a plain value, so callers don't handle the nesting of the
 * backend. The operations do nothing by themselves: `loadUserDetails`, for example, passes
 * `getUserDetails` to `run`.
 */
import { getReplyData, getReplyField, mutation, query } from '#/core/operations/operation';
import { explicitRejectionIn } from '#/core/operations/rejection';
import { requireContent } from '#/core/operations/requireContent';
import type { AppLanguage } from '#/models/language';
import { toUserDetailsDataModel, UserDetailsDataModel } from '#/models/people/records';
import {
  StoreLandingPage,
  toAccountSettingFetchUserDetailsModel,
  toDiyCheckStatusModel,
  toResetPasswordModel,
  toUserIntegrationAuthStatusEntity,
} from './records';
import {
  AccountSettingChangePassword,
  AccountSettingUserDetails,
  DiyLinkSentResponse,
  DiyStatusResponse,
  EmployeeUseDetails,
  LinkedinLogoutResponseData,
  LinkedinMessageResponseData,
  LinkedinResponseData,
  SSOTokenNetwork,
  UpdateLanguageResponse,
  UserTrackerDataResponse,
} from './replies';

/** Loads the signed-in user. If the response contains no user, all fields are empty. */
export const getUserDetails = query({
  tag: 'home_mobile',
  query: 'home_mobile.query.get_user_details',
  reply: EmployeeUseDetails,
  result: (reply) => {
    // A reply without `data` or `userDetails` gives an empty record instead of an error.
    // `loadUserDetails` then finds no `employeeUserId` and leaves the stored user alone.
    const user = reply?.data?.userDetails;
    return user ? toUserDetailsDataModel(user) : new UserDetailsDataModel();
  },
});

/** Loads the attributes of the user for the analytics service. */
export const getTrackingAttributes = query({
  tag: 'consumer',
  query: 'consumer.query.tracker',
  reply: UserTrackerDataResponse,
  // The tracker sits two levels below `data`. If a level is missing, the attributes are `{}`, so
  // callers need no null check.
  result: (reply) => reply?.data?.getTrackingId?.googleTracker?.toJson() ?? {},
});

export const fetchAccountUserDetails = query({
  tag: 'consumer',
  query: 'profile.query.user_details_query',
  reply: AccountSettingUserDetails,
  result: (reply) => toAccountSettingFetchUserDetailsModel(getReplyData(reply)?.fetchUserDetails),
});

/** Uses the field names of the backend, because the log masks these. */
interface PasswordChange {
  readonly old_pwd: string;
  readonly new_pwd: string;
  readonly confirmed_pwd: string;
}

export const changePassword = mutation({
  tag: 'consumer',
  query: 'profile.mutation.change_query',
  // The passwords are spread next to `type`, so `reset_input` has `type`, `old_pwd`, `new_pwd` and
  // `confirmed_pwd`. Renaming a field of `PasswordChange` also renames what is sent.
  variables: (passwords: PasswordChange) => ({
    reset_input: { type: 'change/update', ...passwords },
  }),
  reply: AccountSettingChangePassword,
  result: (reply) => toResetPasswordModel(getReplyData(reply)?.resetPassword),
});

/** Returns whether the backend has accepted the language. */
export const updateLanguagePreference = mutation({
  tag: 'admin',
  query: 'admin.mutation.update_language_preference',
  variables: ({ serverCode }: AppLanguage) => ({ language_preference: serverCode }),
  reply: UpdateLanguageResponse,
  // A reply without an answer counts as not accepted.
  result: (reply) => reply?.data?.updateLanguagePreference ?? false,
  isIdempotent: true,
});

export const checkOnboardingStatus = query({
  tag: 'diy_onboarding',
  query: 'diy_onboarding.query.check_onboarding_status',
  variables: () => ({}),
  reply: DiyStatusResponse,
  result: (reply) => toDiyCheckStatusModel(getReplyData(reply)?.checkOnboardingStatus),
});

/** Sends the user a mail with a link to the website. Returns a message about it. */
export const sendLoginLinkMail = requireContent(
  mutation({
    tag: 'diy_onboarding',
    query: 'diy_onboarding.query.send_link_on_email',
    variables: () => ({}),
    reply: DiyLinkSentResponse,
    result: (reply) => reply?.data?.sendLogInLinkOnMail?.message ?? '',
    // The outcome lies inside the reply's data, so it is picked out here and passed on together
    // with the whole reply.
    rejection: (_, reply) => explicitRejectionIn(reply?.data?.sendLogInLinkOnMail, reply),
  }),
);

/** Loads the URL that opens the rewards store for the signed-in user. */
export const fetchStoreLandingPage = mutation({
  tag: 'auth',
  query: 'auth.mutation.sso_token',
  variables: () => ({ type: 'shopify' }),
  reply: SSOTokenNetwork,
  // Only the page is passed on. The `token` of the same reply goes no further.
  result: (reply) => new StoreLandingPage({ landingPage: reply?.data?.ssoToken?.landingPage }),
});

/**
 * Shared by the status, disconnect and post calls below, so that they name the same integration.
 */
const linkedin = { app_code: 'linkedin' };

export const fetchLinkedinAuthStatus = query({
  tag: 'integrations_sync_mobile',
  query: 'integrations_sync_mobile.query.user_integration_auth_status',
  variables: () => linkedin,
  reply: LinkedinResponseData,
  // The second argument is the property name in `LinkedinResponseData`, not the key
  // `user_integration_auth_status` that the backend uses.
  result: (reply) =>
    toUserIntegrationAuthStatusEntity(getReplyField(reply, 'userIntegrationAuthStatus')),
});

export const disableLinkedinAuth = mutation({
  tag: 'integrations_sync_mobile',
  query: 'integrations_sync_mobile.query.user_integration_auth_disable',
  variables: () => linkedin,
  reply: LinkedinLogoutResponseData,
});

export interface LinkedinPost {
  readonly postId: string;
  readonly message: string;
  /** The URL of the public page for the shared post. */
  readonly url: string;
}

export const postOnLinkedin = mutation({
  tag: 'integrations_sync_mobile',
  query: 'integrations_sync_mobile.mutation.user_integration_post_on_social',
  // Renames the fields for the backend: `postId: '7'` and `message: 'Hi'` become `feed_id: '7'`
  // and `usr_msg: 'Hi'`, next to the shared `app_code`.
  variables: ({ postId, message, url }: LinkedinPost) => ({
    ...linkedin,
    feed_id: postId,
    usr_msg: message,
    usr_url: url,
  }),
  reply: LinkedinMessageResponseData,
});
