import type { Handler } from '../request-context';

const environments = ['testing', 'staging', 'production'];

/** Formats a value like the remote configuration service: as JSON with a section for each environment. */
const forAllEnvironments = (section: object) =>
  JSON.stringify(Object.fromEntries(environments.map((name) => [name, section])));

/** Returns the default configuration by key. */
const configurationSections = (
  origin: string,
  webSignIn?: boolean,
): Readonly<Record<string, object>> => ({
  application_version: { current_version: 1, min_version: 1, new: '' },
  budget: {
    enable_budget: true,
    disable_budget_message: 'Budgets are closed for the yearly review.',
  },
  award: {
    enable_award: true,
    disable_award_message: 'Awards are closed for the yearly review.',
  },
  ADFS: { isBrowserAdfsEnable: true },
  help_center: { url: `${origin}/accounts/help` },
  // Without this URL, the app shows its own sign-in form.
  login_endpoint: { url: webSignIn ? `${origin}/accounts/login?pltfm=2` : '' },
  signup_endpoint: { url: `${origin}/accounts/sign-up` },
  deeplinks_regex_for_webview: { deeplink_urls: ['/home/benefits-guide'] },
});

/** The remote configuration. Native apps load it from Firebase instead. */
export const remoteConfiguration: Handler = ({ url, backend }) => {
  const values = Object.entries(configurationSections(url.origin, backend.settings.webSignIn)).map(
    ([key, section]) => [key, forAllEnvironments({ ...section, ...backend.configuration[key] })],
  );
  return Response.json(
    { ...Object.fromEntries(values), isLogEnabled: false },
    { headers: { 'cache-control': 'no-store' } },
  );
};
