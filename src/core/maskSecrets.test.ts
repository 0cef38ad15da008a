import { describe, expect, it } from 'vitest';
import { print } from '#/core/records/printing';
import { maskSecrets } from './maskSecrets';

const secret = 'Zebra-7';

describe('maskSecrets', () => {
  it.each([
    `https://teams.example/home?webview=true&a_t=${secret}&lng=en`,
    `https://store.example/v.mp4?X-Amz-Credential=${secret}&X-Amz-Signature=${secret}`,
    `https://acme.example/justlogin-sso/${secret}?lng=en`,
    `https://links.example/login/${secret}?base_url=https://acme.example`,
    `https://mail.example/?link=${encodeURIComponent(`https://acme.example/justlogin-sso/${secret}`)}`,
    `https://mail.example/?link=${encodeURIComponent(`https://x.example/${secret}?base_url=y`)}&lng=en`,
    `a_t=${secret}; Path=/chef/`,
    `{"variables":{"password":"${secret}","user_input":"ana"}}`,
    `{"reset_input":{"old_pwd":"${secret}","new_pwd":"${secret}"}}`,
    `{"saml_token": "${secret}"}`,
    `{"app_cookie":["a_t=${secret}"]}`,
  ])('masks the secret in %s', (text) => {
    expect(maskSecrets(text)).not.toContain(secret);
  });

  it.each(['token', '/a?', '"pwd":['])('takes linear time for many repetitions of "%s"', (part) => {
    const text = `="${part.repeat(100_000)}`;
    expect(maskSecrets(text).length).toBeLessThanOrEqual(text.length);
  });

  it('masks secret fields of objects when they are printed', () => {
    const change = { oldPassword: secret, newPassword: secret, confirmation: secret };
    expect(print({ change, fcmToken: secret })).not.toContain(secret);
  });

  it('does not change text without secrets', () => {
    const url = 'https://teams.example/home/post/12?comment=7&lng=en';
    expect(maskSecrets(url)).toBe(url);
    expect(print({ message: 'The token=old' })).toBe('{message: The token=•••}');
    expect(print({ pinned: true, statement: 'a_to' })).toBe('{pinned: true, statement: a_to}');
    expect(print({ toString: 0, a: { valueOf: 0 } })).toBe('{toString: 0, a: {valueOf: 0}}');
  });
});
