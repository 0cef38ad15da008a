/** Headers for user uploads, in which browsers must not run scripts. */
export const neverRun = {
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
  'x-content-type-options': 'nosniff',
};

/** The value of the `vary` header. Browsers then don't show the cached files of another session. */
export const ofSession = 'a_t';
