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
import { answer } from '../api/answer';
import type { Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { userDetailsOf } from '../api/people';
import { mapIn, textIn } from '../api/variables';
import { accounts } from '../company/accounts';
import { ranking } from '../company/leaderboard';
import { NotPossible } from '../company/not-possible';

export const operations: Operations = {
  'home_mobile.query.get_user_details': (_, context) => {
    const { company, user, media } = context;
    const userDetails = userDetailsOf(user, context).copyWith({
      subDomain: company.name.toLowerCase(),
      tavrinRedemptionStatus: '1',
      countryId: user.country,
      companyName: company.name,
      companyLogo: media('logo.svg'),
      navigationColor: '#2d8a5f',
      backgroundColor: '#2d8a5f',
      badgeColor: '#f6b73c',
      textColor: '#ffffff',
      hoverColor: '#22694a',
      pointsName: 'Point',
      leaderboardrank: ranking(company).find(({ person }) => person === user)?.rank,
      languagePreference: accounts(company).languageOf(user),
      showAllFeeds: true,
      show_relevant_feeds: true,
    });
    return answer(EmployeeUseDetails, { userDetails });
  },

  'consumer.query.tracker': (_, { company, user }) =>
    answer(UserTrackerDataResponse, {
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
    accounts(company).setLanguage(user, textIn(variables, 'language_preference'));
    return answer(UpdateLanguageResponse, { updateLanguagePreference: true });
  },

  'profile.query.user_details_query': (_, { company, user, media }) =>
    answer(AccountSettingUserDetails, {
      fetchUserDetails: {
        firstName: user.firstName,
        lastName: user.lastName,
        email: user.email,
        profileImageDp: media(user.picture),
        userLoginType: loginTypes[user.signInMethod],
        pwdAvailable: user.signInMethod === 'password',
        languagePreference: accounts(company).languageOf(user),
      },
    }),

  'profile.mutation.change_query': (variables, { company, user }) => {
    const change = mapIn(variables, 'reset_input');
    const password = textIn(change, 'new_pwd');
    const { success, message } = outcomeOf('', () => {
      if (!accounts(company).hasPassword(user, textIn(change, 'old_pwd'))) {
        throw new NotPossible('Your current password is not right.');
      }
      if (password.trim() === '' || password !== textIn(change, 'confirmed_pwd')) {
        throw new NotPossible('The new passwords don’t match.');
      }
      accounts(company).setPassword(user, password);
    });
    return answer(AccountSettingChangePassword, { resetPassword: { success, errcode: message } });
  },

  /** Only super admins have to finish the setup of the company, which they do on the website. */
  'diy_onboarding.query.check_onboarding_status': (_, { user }) => {
    const isAdmin = user.role === 'Super Admin';
    return answer(DiyStatusResponse, {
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
    return answer(DiyLinkSentResponse, { sendLogInLinkOnMail: { success: 1, message } });
  },

  'auth.mutation.sso_token': (_, { company, user, address }) => {
    const token = accounts(company).issueLink(user);
    return answer(SSOTokenNetwork, { ssoToken: { token, landingPage: address(`store/${token}`) } });
  },
};

/** Codes for the sign-in method in the settings. They differ from those of the sign-in. */
const loginTypes = { password: '0', web: '2' };
