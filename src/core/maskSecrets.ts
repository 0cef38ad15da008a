/** What stands in every log and printed form where a secret would be. */
export const MASK = '•••';

/**
 * What secrets are called, in whatever spelling, by the backend, its storage and the app. Other people's
 * texts pass here too: no pattern may take a time that grows with the square of their length.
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

// A secret travels as `name=value` in addresses, forms and cookies, and as `"name":"value"` in JSON.
// What is masked already stays as it is: printed forms pass here again inside others.
const secretAssignment = new RegExp(
  `(^|[?&;,\\s"'({])(${secretKeyPattern})=(?!${MASK}\\B)[^&;\\s"'<>)}\\]]+`,
  'gi',
);
const jsonMember = new RegExp(
  `("(?:${secretKeyPattern})"\\s{0,9}:\\s{0,9})("(?:[^"\\\\]|\\\\.)*(?:"|$)|\\[[^\\]]*(?:\\]|$))`,
  'gi',
);

// The link that ends a single sign-on has a ticket among the steps of its path, and may travel encoded
// inside another. Only where it leads is no secret.
const signOnLink = /(?<![^\s"'()])[^\s"'()]*(?:justlogin-sso[/%]|base_url[=%])[^\s"'()]*/gi;
const maskUrlPath = (link: string) => `${/^\w+:\/\/[^/?#]+/.exec(link)?.[0] ?? ''}/${MASK}`;

/** Most texts have nothing that could introduce a secret, and every line of the log passes here. */
const secretHint = /[="]|justlogin-sso/i;

/** Masks secrets inside text whose origin is not known, such as an address or a request body. */
export function maskSecrets(text: string): string {
  if (!secretHint.test(text)) return text;
  return text
    .replace(secretAssignment, `$1$2=${MASK}`)
    .replace(jsonMember, `$1"${MASK}"`)
    .replace(signOnLink, maskUrlPath);
}
