/** What stands in every log and printed form where a secret would be. */
export const MASK = '•••';

const secretNames = [
  'a_t',
  'app_cookie',
  'auth_token',
  'authtoken',
  'confirmed_pwd',
  'cookie',
  'fcm_token',
  'fcmtoken',
  'new_pwd',
  'old_pwd',
  'password',
  'pin',
  'samltoken',
  'set-cookie',
  'signedurl',
  'ssotoken',
  'sso_token',
  'token',
  'x-app-cookie',
  'x-app-set-cookie',
];

const secretKeys = new Set(secretNames);

export function isSecretKey(name: string): boolean {
  return secretKeys.has(name.toLowerCase());
}

// A secret travels as `name=value` in addresses, forms and cookies, and as `"name":"value"` in JSON.
const names = secretNames.join('|');
const assignment = new RegExp(`(^|[?&;,\\s"'({])(${names})=[^&;\\s"'<>)}\\]]+`, 'gi');
const jsonMember = new RegExp(
  `("(?:${names})"\\s*:\\s*)("(?:[^"\\\\]|\\\\.)*"|\\[[^\\]]*\\])`,
  'gi',
);

/** Masks secrets inside text whose origin is not known, such as an address or a request body. */
export function maskSecrets(text: string): string {
  return text.replace(assignment, `$1$2=${MASK}`).replace(jsonMember, `$1"${MASK}"`);
}
