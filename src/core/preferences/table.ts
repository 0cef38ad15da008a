import { AppEnvironment } from '#/core/config/environment';
import { text, textList, truth } from './kinds';

const ofSession = { session: true };
const secretOfSession = { session: true, secure: true };

/**
 * Every key that the app stores. A key marked with the session goes when the user signs out; what is
 * not listed here goes too.
 */
export const preferenceTable = {
  isLoggedIn: truth(ofSession),
  app_cookie: textList(secretOfSession),
  randomKey: text(secretOfSession),
  randomKeyList: textList(ofSession),
  authToken: text(ofSession),

  user_id: text(secretOfSession),
  userEmail: text(ofSession),
  user_profile_image: text(ofSession),
  companyName: text(ofSession),
  backgroundColor: text(ofSession),
  /** Stored as it is shown: with "(s)" behind the name, where the company has one. */
  pointsName: { ...text(ofSession), encode: (name: string) => name && `${name}(s)` },
  tavrin_redemption_status: text(ofSession),
  userRedeemPoints: text(ofSession),
  userBalancePointsEquivalent: text(ofSession),
  userBalancePoints: text(ofSession),
  userBalanceCurrency: text(ofSession),

  groupID: text(ofSession),
  groupName: text(ofSession),
  selected_group_id: text(ofSession),
  selected_group_name: text(ofSession),
  is_home_tab_selected: truth({ ...ofSession, absent: true }),

  /** The user's rights have been loaded since the sign-in. */
  are_rights_known: truth(ofSession),
  /** An administrator has yet to finish setting the company up. */
  is_setup_pending: truth(ofSession),

  baseURL: text({ absent: AppEnvironment.webAppBaseUrl }),
  languageCode: text({ absent: 'en' }),
  server_languageCode: text({ absent: 'en' }),
  /** The language was chosen on the welcome page, and stays until the user picks one in the settings. */
  is_language_chosen: truth(),
  /** Stands only while a sign-out is on its way to the device. */
  is_signing_out: truth(),
  isDarkMode: truth(),
  fcmToken: text(),
  migration_completed: truth(),

  show_all_feeds: truth(),
  show_relevant_feeds: truth(),
  award_access: truth(),
  wishboard_access: truth(),
  leaderboard_access: truth(),
  group_access: truth(),
  budget_access: truth(),
  reward_access: truth(),
  org_chart_access: truth(),
  perk_access: truth(),
  video_upload_access: truth(),
  aclMenuList: textList(),

  current_version: text(),
  min_version: text(),
  whatsNew: text(),
  helpCenterUrl: text(),
  loginEndpoint: text(),
  signUpEndpoint: text(),
  isAwardsEnable: truth({ absent: true }),
  isBudgetEnable: truth({ absent: true }),
  isBrowserAdfsEnable: truth({ absent: true }),
  deeplinkUrlPattern: textList(),
  disable_budget_message: text(),
  disable_award_message: text(),
  is_log_enabled: truth(),
  is_login_from_app: truth(),
  is_login_from_app_version: text(),
};
