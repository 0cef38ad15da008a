import type { Handler } from '../call';

const environments = ['testing', 'staging', 'production'];

/** A value as the configuration service keeps it: a text with one section per environment. */
const forAll = (section: object) =>
  JSON.stringify(Object.fromEntries(environments.map((name) => [name, section])));

/** The operators' switches, which native builds get from their configuration service. */
export const remoteConfiguration: Handler = ({ url, local }) =>
  Response.json(
    {
      application_version: forAll({ current_version: 1, min_version: 1, new: '' }),
      budget: forAll({
        enable_budget: true,
        disable_budget_message: 'Budgets are closed for the yearly review.',
      }),
      award: forAll({
        enable_award: true,
        disable_award_message: 'Awards are closed for the yearly review.',
      }),
      ADFS: forAll({ isBrowserAdfsEnable: true }),
      help_center: forAll({ url: `${url.origin}/accounts/help` }),
      // Without an address the app signs people in with its own form.
      login_endpoint: forAll({
        url: local.webSignIn ? `${url.origin}/accounts/login?pltfm=2` : '',
      }),
      signup_endpoint: forAll({ url: `${url.origin}/accounts/sign-up` }),
      deeplinks_regex_for_webview: forAll({ deeplink_urls: ['/home/benefits-guide'] }),
      isLogEnabled: false,
    },
    { headers: { 'cache-control': 'no-store' } },
  );
