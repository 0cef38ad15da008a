/** Belongs to every reply that may hold what people have uploaded: it is shown, never run. */
export const neverRun = {
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
  'x-content-type-options': 'nosniff',
};

/** The header that tells sessions apart: a browser gives what it has kept to no other one. */
export const ofSession = 'a_t';
