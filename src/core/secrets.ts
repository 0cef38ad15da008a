/** What stands in every log and printed form where a secret would be. */
export const MASK = '•••';

/** What secrets are called, in whatever spelling, by the backend, its storage and the app. */
const secretName = [
  '[\\w-]*(?:password|pwd|token|cookie)[\\w-]*',
  'a_t',
  'confirmation',
  'pin',
  'randomkey',
  'signature',
  'signed_?url',
  'x-amz-(?:credential|signature)',
].join('|');

const wholeName = new RegExp(`^(?:${secretName})$`, 'i');

export function isSecretKey(name: string): boolean {
  return wholeName.test(name);
}

// A secret travels as `name=value` in addresses, forms and cookies, and as `"name":"value"` in JSON.
// What is masked already stays as it is: printed forms pass here again inside others.
const assignment = new RegExp(
  `(^|[?&;,\\s"'({])(${secretName})=(?!${MASK}\\B)[^&;\\s"'<>)}\\]]+`,
  'gi',
);
const jsonMember = new RegExp(
  `("(?:${secretName})"\\s*:\\s*)("(?:[^"\\\\]|\\\\.)*"|\\[[^\\]]*\\])`,
  'gi',
);

// The link that ends a single sign-on carries its token as the last step of its path.
const signOnLink =
  /(?<=\/justlogin-sso\/)(?!•••\B)[^\s?#"')]+|(?<=\/)[^/\s?#"')]+(?=\?[^\s#]*base_url=)/gi;

/** Most texts have nothing that could introduce a secret, and every line of the log passes here. */
const introduction = /[="]|\/justlogin-sso\//i;

/** Masks secrets inside text whose origin is not known, such as an address or a request body. */
export function maskSecrets(text: string): string {
  if (!introduction.test(text)) return text;
  return text
    .replace(assignment, `$1$2=${MASK}`)
    .replace(jsonMember, `$1"${MASK}"`)
    .replace(signOnLink, MASK);
}
