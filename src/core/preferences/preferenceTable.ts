import { AppEnvironment } from '#/core/config/environment';
import { boolean, string, stringList } from './preferenceTypes';

const sessionOnly = { session: true };
const sessionSecret = { session: true, secure: true };

/**
 * All preferences of the app. Those of the session are deleted when the user signs out, and so are
 * keys that aren't in this table.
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
  /** Stored with "(s)" after the name, as it is displayed. */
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

  /** Whether the user's permissions have been loaded since the sign-in. */
  are_rights_known: boolean(sessionOnly),
  /** Whether an administrator still has to complete the setup of the company. */
  is_setup_pending: boolean(sessionOnly),

  baseURL: string({ defaultValue: AppEnvironment.webAppBaseUrl }),
  languageCode: string({ defaultValue: 'en' }),
  server_languageCode: string({ defaultValue: 'en' }),
  /**
   * Whether the language was chosen before the sign-in. It then replaces the language of the user's
   * profile.
   */
  is_language_chosen: boolean(),
  /**
   * `true` while a sign-out is deleting data. It allows the next start to complete an interrupted
   * sign-out.
   */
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
