/**
 * Browsers don't allow pages to set these headers, so they are sent under other names. The app's
 * server restores the original names.
 */
export const headerAliases: Readonly<Record<string, string>> = {
  cookie: 'x-app-cookie',
  origin: 'x-app-origin',
  'user-agent': 'x-app-user-agent',
};

/** Contains the cookies of a response as a JSON list, because pages can't read `Set-Cookie`. */
export const COOKIES_HEADER = 'x-app-set-cookie';
