import { control } from './endpoints/control';
import { graph } from './endpoints/graph';
import { media } from './endpoints/media';
import { remoteConfiguration } from './endpoints/remote-configuration';
import {
  checkIdentity,
  checkPassword,
  checkSamlToken,
  exchangeLink,
  signOut,
} from './endpoints/sign-in';
import { readFile, storeFile } from './endpoints/storage';
import { connectLinkedin } from './pages/linkedin';
import { giftCard, store } from './pages/public';
import { signInPage } from './pages/sign-in';
import { showHandbookPage, showTextPage } from './pages/text-pages';
import { websitePage } from './pages/website';
import type { Handler } from './request-context';

/** The paths that the backend handles. The app handles all others. */
export const routes: readonly (readonly [methods: string, path: RegExp, handler: Handler])[] = [
  ['POST', /^\/chef\/api\/graph(?:\/([^/]+)\/query\/([^/]+))?$/, graph],
  ['POST', /^\/chef\/api\/public\/validateUserIdentity$/, checkIdentity],
  ['POST', /^\/chef\/api\/public\/validatePassword$/, checkPassword],
  ['POST', /^\/chef\/api\/public\/mobile-saml-validate$/, checkSamlToken],
  ['POST', /^\/chef\/logout$/, signOut],
  // A link with this path opens the app, which then sends a POST request to it to get the session.
  ['POST', /^\/justlogin-sso\/([^/]+)$/, exchangeLink],
  ['GET HEAD', /^\/chef\/media\/download\/(.+)$/, media],
  ['GET HEAD', /^\/chef\/storage\/(.+)$/, readFile],
  ['PUT', /^\/chef\/storage\/(.+)$/, storeFile],
  ['GET POST', /^\/chef\/home\/(.+)$/, websitePage],
  ['GET POST', /^\/chef\/integration\/oauth\/(.+)$/, connectLinkedin],
  ['GET', /^\/chef\/handbook\/([^/]+)$/, showHandbookPage],
  ['GET', /^\/chef\/gift-card\/([^/]+)$/, giftCard],
  ['GET', /^\/chef\/store\/([^/]+)$/, store],
  ['GET POST', /^\/accounts\/login$/, signInPage],
  ['GET', /^\/(?:accounts|support|public)\//, showTextPage],
  ['GET', /^\/config\/remote\.json$/, remoteConfiguration],
  ['GET', /^\/__company\/(received|examples)$/, control],
  ['POST', /^\/__company\/(.+)$/, control],
  ['GET HEAD POST PUT DELETE', /^\/chef\//, () => new Response('Not found', { status: 404 })],
];
