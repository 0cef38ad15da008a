import { enumeration, findMember, type MemberOf } from '#/core/records/enumeration';
import { appServerUrl } from '#/platform/appServerUrl';

const accountsUrl = 'https://accounts.morvane.example/';
const testAccountsUrl = 'https://accounts-testing.morvane.example/';

/**
 * The environments that a build can use. Replace the hosts with those of your deployment. `section`
 * is the section of the remote configuration that applies.
 */
export const Flavor = enumeration('Flavor', {
  testing: { host: 'teams-testing.morvane.example', accounts: testAccountsUrl, section: 'testing' },
  production: { host: 'teams.morvane.example', accounts: accountsUrl, section: 'production' },
  staging: {
    host: 'teams-staging.morvane.example',
    accounts: testAccountsUrl,
    section: 'staging',
  },
  demo: { host: 'teams-demo.morvane.example', accounts: accountsUrl, section: 'production' },
});
export type Flavor = MemberOf<typeof Flavor>;

export function findFlavor(name: string): Flavor {
  const normalizedName = name === 'qa' ? 'testing' : name;
  const flavor = findMember<Flavor>(Flavor, (member) => member.name === normalizedName);
  if (!flavor) throw new Error(`No enum value with that name: ${name}`);
  return flavor;
}

/**
 * The help site, unless the remote configuration contains another one. Replace it with your own.
 */
export const SUPPORT_SITE = 'https://support.morvane.example/';

/** The public website with legal pages and shared posts. It doesn't require an account. */
export const PUBLIC_SITE = 'https://www.morvane.example/';

/** The sites with the default pictures of groups. Replace them with your own. */
export const GROUP_ICON_SITE = 'https://images.morvane.example/';
export const COMPANY_BOARD_SITE = 'https://storage.morvane.example/';

/** Returns the URL of the public website. Browsers open it through the app's own server. */
export const publicSite = () => {
  const server = appServerUrl();
  return server ? `${server}/public/` : PUBLIC_SITE;
};

/**
 * The environment of this build. By default, it is the testing environment, so that a build without
 * settings doesn't use real data.
 */
export const FLAVOR = findFlavor(import.meta.env.VITE_FLAVOR ?? 'testing');

export const AppEnvironment = {
  /**
   * Returns the URL of the company's web app, unless another one is stored for the user. In
   * browsers, it is the app's own server, which forwards requests with headers that browsers don't
   * allow.
   */
  webAppBaseUrl: () => `${appServerUrl() ?? `https://${FLAVOR.host}`}/chef/`,
};
