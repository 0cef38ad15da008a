import { enumeration, findMember, type MemberOf } from '#/core/records/enumeration';
import { appServerUrl } from '#/platform/appServerUrl';

const accountsUrl = 'https://accounts.morvane.example/';
const testAccountsUrl = 'https://accounts-testing.morvane.example/';

/**
 * The environments a build can talk to. The hosts belong to a deployment: replace them with your own.
 * `section` names the part of the remote configuration that applies.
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
  const known = name === 'qa' ? 'testing' : name;
  const flavor = findMember<Flavor>(Flavor, (member) => member.name === known);
  if (!flavor) throw new Error(`No enum value with that name: ${name}`);
  return flavor;
}

/** Where users find help, unless the operators have named another site. A setting as well. */
export const SUPPORT_SITE = 'https://support.morvane.example/';

/** The site of the app's makers, for people who have no account: legal pages, and shared posts. */
export const PUBLIC_SITE = 'https://www.morvane.example/';

/** Where the pictures lie that every group can have. Settings as well. */
export const GROUP_ICON_SITE = 'https://images.morvane.example/';
export const COMPANY_BOARD_SITE = 'https://storage.morvane.example/';

/** The same site as the app opens it: in a browser through the server from which the app came. */
export const publicSite = () => {
  const server = appServerUrl();
  return server ? `${server}/public/` : PUBLIC_SITE;
};

/** Fixed when the app is built. A build that names none stays away from the real companies. */
export const FLAVOR = findFlavor(import.meta.env.VITE_FLAVOR ?? 'testing');

export const AppEnvironment = {
  /**
   * Where the company's web app stands, unless another address is stored for the user. In a browser
   * that is the server from which the app came: it passes on what browsers may not send themselves.
   */
  webAppBaseUrl: () => `${appServerUrl() ?? `https://${FLAVOR.host}`}/chef/`,
};
