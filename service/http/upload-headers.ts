/** Headers for user uploads, in which browsers must not run scripts. */
export const noScriptHeaders = {
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
  'x-content-type-options': 'nosniff',
};

/** The value of the `vary` header. Browsers then don't show the cached files of another session. */
export const SESSION_HEADER = 'a_t';
