import { AppEnvironment } from '#/core/config/environment';
import { boolean, string, stringList } from './preferenceTypes';

const sessionOnly = { session: true };
const sessionSecret = { session: true, secure: true };

/**
 * Every key that the app stores. A key marked with the session goes when the user signs out; what is
 * not listed here goes too.
 */
export const preferenceTable = {
  isLoggedIn: boolean(sessionOnly),
  app_cookie: stringList(sessionSecret),
  randomKey: string(sessionSecret),
  randomKeyList: stringList(sessionOnly),
  authToken: string(sessionOnly),

  user_id: string(sessionSecret),
  userEmail: string(sessionOnly),
  user_profile_image: string(sessionOnly),
  companyName: string(sessionOnly),
  backgroundColor: string(sessionOnly),
  /** Stored as it is shown: with "(s)" behind the name, where the company has one. */
  pointsName: { ...string(sessionOnly), encode: (name: string) => name && `${name}(s)` },
  tavrin_redemption_status: string(sessionOnly),
  userRedeemPoints: string(sessionOnly),
  userBalancePointsEquivalent: string(sessionOnly),
  userBalancePoints: string(sessionOnly),
  userBalanceCurrency: string(sessionOnly),

  groupID: string(sessionOnly),
  groupName: string(sessionOnly),
  selected_group_id: string(sessionOnly),
  selected_group_name: string(sessionOnly),
  is_home_tab_selected: boolean({ ...sessionOnly, defaultValue: true }),

  /** The user's rights have been loaded since the sign-in. */
  are_rights_known: boolean(sessionOnly),
  /** An administrator has yet to finish setting the company up. */
  is_setup_pending: boolean(sessionOnly),

  baseURL: string({ defaultValue: AppEnvironment.webAppBaseUrl }),
  languageCode: string({ defaultValue: 'en' }),
  server_languageCode: string({ defaultValue: 'en' }),
  /** The language was chosen on the welcome page, and stays until the user picks one in the settings. */
  is_language_chosen: boolean(),
  /** Stands only while a sign-out is on its way to the device. */
  is_signing_out: boolean(),
  isDarkMode: boolean(),
  fcmToken: string(),
  migration_completed: boolean(),

  show_all_feeds: boolean(),
  show_relevant_feeds: boolean(),
  award_access: boolean(),
  wishboard_access: boolean(),
  leaderboard_access: boolean(),
  group_access: boolean(),
  budget_access: boolean(),
  reward_access: boolean(),
  org_chart_access: boolean(),
  perk_access: boolean(),
  video_upload_access: boolean(),
  aclMenuList: stringList(),

  current_version: string(),
  min_version: string(),
  whatsNew: string(),
  helpCenterUrl: string(),
  loginEndpoint: string(),
  signUpEndpoint: string(),
  isAwardsEnable: boolean({ defaultValue: true }),
  isBudgetEnable: boolean({ defaultValue: true }),
  isBrowserAdfsEnable: boolean({ defaultValue: true }),
  deeplinkUrlPattern: stringList(),
  disable_budget_message: string(),
  disable_award_message: string(),
  is_log_enabled: boolean(),
  is_login_from_app: boolean(),
  is_login_from_app_version: string(),
};
