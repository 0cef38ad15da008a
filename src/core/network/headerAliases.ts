/**
 * Headers that a browser lets no page set, and under which names they travel instead. The app's own
 * server gives them their names back.
 */
export const headerAliases: Readonly<Record<string, string>> = {
  cookie: 'x-app-cookie',
  origin: 'x-app-origin',
  'user-agent': 'x-app-user-agent',
};

/** The cookies of a reply, which a page may not read either, as a list in JSON. */
export const COOKIES_HEADER = 'x-app-set-cookie';
