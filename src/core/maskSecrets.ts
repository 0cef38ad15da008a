export const MASK = '•••';

/**
 * Matches the names of secret fields in requests, stored data and the app. Untrusted input is also
 * searched, so all patterns must run in linear time.
 */
const secretKeyPattern = [
  '[\\w-]{0,40}(?:password|pwd|token|cookie)[\\w-]{0,40}',
  'a_t',
  'confirmation',
  'hash',
  'pin',
  'randomkey',
  'signature',
  'signed_?url',
  'x-amz-(?:credential|signature)',
].join('|');

const exactSecretKey = new RegExp(`^(?:${secretKeyPattern})$`, 'i');

export function isSecretKey(name: string): boolean {
  return exactSecretKey.test(name);
}

/**
 * Matches `name=value` in URLs, forms and cookies. Skips masked values, since printed text may be
 * masked twice.
 */
const secretAssignment = new RegExp(
  `(^|[?&;,\\s"'({])(${secretKeyPattern})=(?!${MASK}\\B)[^&;\\s"'<>)}\\]]+`,
  'gi',
);
/** Matches `"name":"value"` in JSON. */
const jsonMember = new RegExp(
  `("(?:${secretKeyPattern})"\\s{0,9}:\\s{0,9})("(?:[^"\\\\]|\\\\.)*(?:"|$)|\\[[^\\]]*(?:\\]|$))`,
  'gi',
);

/**
 * Matches single sign-on links, which have a secret ticket in their path. They may be encoded
 * inside another URL.
 */
const signOnLink = /(?<![^\s"'()])[^\s"'()]*(?:justlogin-sso[/%]|base_url[=%])[^\s"'()]*/gi;
const maskUrlPath = (link: string) => `${/^\w+:\/\/[^/?#]+/.exec(link)?.[0] ?? ''}/${MASK}`;

/** Matches text that may contain a secret. This fast check skips most log lines. */
const secretHint = /[="]|justlogin-sso/i;

export function maskSecrets(text: string): string {
  if (!secretHint.test(text)) return text;
  return text
    .replace(secretAssignment, `$1$2=${MASK}`)
    .replace(jsonMember, `$1"${MASK}"`)
    .replace(signOnLink, maskUrlPath);
}
