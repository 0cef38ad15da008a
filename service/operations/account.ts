/*
 * Answers the app's requests about the user's own account: details, language, password, setup
 * status and sign-in tokens. The handlers take the user and the company from the context, read or
 * change the state behind `accounts(company)`, and wrap the result with `createReply` in the
 * record that the app parses. The language and the password are kept there and not on the user, so
 * a change is visible to later requests for the same company object.
 */
import {
  AccountSettingChangePassword,
  AccountSettingUserDetails,
  DiyLinkSentResponse,
  DiyStatusResponse,
  EmployeeUseDetails,
  SSOTokenNetwork,
  UpdateLanguageResponse,
  UserTrackerDataResponse,
} from '#/models/account/replies';
import { createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { userDetailsOf } from '../api/people';
import { getMap, getText } from '../api/variables';
import { accounts } from '../company/accounts';
import { ranking } from '../company/leaderboard';
import { RuleViolation } from '../company/rule-violation';

/**
 * The handlers run only after the module has loaded, so they can use `loginTypes`, which is
 * declared below the table.
 */
export const operations: OperationTable = {
  'home_mobile.query.get_user_details': (_, context) => {
    // Extends the basic details of the user with the look of the company and the user's
    // preferences. The rank is found by object identity, so `user` must be the very object that
    // the ranking holds, not a copy. Without a match, the rank is undefined.
    const { company, user, mediaUrl } = context;
    const userDetails = userDetailsOf(user, context).copyWith({
      subDomain: company.name.toLowerCase(),
      tavrinRedemptionStatus: '1',
      countryId: user.country,
      companyName: company.name,
      companyLogo: mediaUrl('logo.svg'),
      navigationColor: '#2d8a5f',
      backgroundColor: '#2d8a5f',
      badgeColor: '#f6b73c',
      textColor: '#ffffff',
      hoverColor: '#22694a',
      pointsName: '',
      leaderboardrank: ranking(company).find(({ person }) => person === user)?.rank,
      languagePreference: accounts(company).languageOf(user),
      showAllFeeds: true,
      show_relevant_feeds: true,
    });
    return createReply(EmployeeUseDetails, { userDetails });
  },

  'consumer.query.tracker': (_, { company, user }) =>
    createReply(UserTrackerDataResponse, {
      getTrackingId: {
        googleTracker: {
          userId: String(user.id),
          userRole: user.role,
          accountId: company.domain,
          accountName: company.name,
          email: user.email,
          firstName: user.firstName,
          fullName: user.fullName,
          userCreationDate: user.joined.toISOString(),
          userLocale: user.country,
          language: accounts(company).languageOf(user),
        },
      },
    }),

  'admin.mutation.update_language_preference': (variables, { company, user }) => {
    accounts(company).setLanguage(user, getText(variables, 'language_preference'));
    return createReply(UpdateLanguageResponse, { updateLanguagePreference: true });
  },

  'profile.query.user_details_query': (_, { company, user, mediaUrl }) =>
    createReply(AccountSettingUserDetails, {
      fetchUserDetails: {
        firstName: user.firstName,
        lastName: user.lastName,
        email: user.email,
        profileImageDp: mediaUrl(user.picture),
        userLoginType: loginTypes[user.signInMethod],
        pwdAvailable: user.signInMethod === 'password',
        languagePreference: accounts(company).languageOf(user),
      },
    }),

  'profile.mutation.change_query': (variables, { company, user }) => {
    // The three passwords are nested in the variable `reset_input`, not sent as separate
    // variables.
    const passwordChange = getMap(variables, 'reset_input');
    const password = getText(passwordChange, 'new_pwd');
    // A violated rule leaves this function before `setPassword`, so the old password stays valid
    // after a failed check.
    const { success, message } = runWithOutcome('', () => {
      if (!accounts(company).hasPassword(user, getText(passwordChange, 'old_pwd'))) {
        throw new RuleViolation('Your current password is not right.');
      }
      // Blank passwords are refused with the same message, even if both entries are equal. The
      // comparison itself doesn't trim, so "abc" and "abc " don't match.
      if (password.trim() === '' || password !== getText(passwordChange, 'confirmed_pwd')) {
        throw new RuleViolation('The new passwords don’t match.');
      }
      accounts(company).setPassword(user, password);
    });
    // The app gets the message for the user in `errcode`, in spite of the field's name.
    return createReply(AccountSettingChangePassword, {
      resetPassword: { success, errcode: message },
    });
  },

  /** Only super admins have to finish the setup of the company, which they do on the website. */
  'diy_onboarding.query.check_onboarding_status': (_, { user }) => {
    // Super admins see the step screen at step 3 of 5. For other roles, 5 of 5 steps count as
    // completed, so nothing is left to do.
    const isAdmin = user.role === 'Super Admin';
    return createReply(DiyStatusResponse, {
      checkOnboardingStatus: {
        success: 1,
        welcomeScreen: false,
        stepScreen: isAdmin,
        stepCompleted: isAdmin ? 3 : 5,
        totalStep: 5,
        isSkippedAllow: 1,
      },
    });
  },

  'diy_onboarding.query.send_link_on_email': (_, { user }) => {
    const message = `We have sent a link to ${user.email}.`;
    return createReply(DiyLinkSentResponse, { sendLogInLinkOnMail: { success: 1, message } });
  },

  'auth.mutation.sso_token': (_, { company, user, baseUrl }) => {
    // The reply contains the token twice: on its own, and at the end of the landing page's
    // address.
    const token = accounts(company).issueLink(user);
    return createReply(SSOTokenNetwork, {
      ssoToken: { token, landingPage: baseUrl(`store/${token}`) },
    });
  },
};

/**
 * The backend's codes for the sign-in method. The account settings use other codes than the sign-in
 * page.
 */
const loginTypes = { password: '0', web: '2' };
