// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { appNavigator } from '#/navigation/appNavigator';
import { onPage } from '#/navigation/onPage';
import { PasswordChange } from './passwordForm';
import { useChangePassword } from './useChangePassword';

afterEach(() => vi.restoreAllMocks());

const passwords = new PasswordChange({
  old_pwd: 'Zebra 7 ',
  new_pwd: 'Okapi 8 ',
  confirmed_pwd: 'Okapi 8 ',
});

it('sends the passwords as typed and writes them nowhere; the new one asks for a new sign-in', async () => {
  const lines: string[] = [];
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const) {
    vi.spyOn(console, level).mockImplementation((...line) => void lines.push(line.join(' ')));
  }
  const refused = { success: 0, errcode: 'Not your password' };
  const answers = [refused, { success: 1 }].map((resetPassword) =>
    reply({ data: { resetPassword } }),
  );
  const backend = new MemoryBackend({ 'profile.mutation.change_query': answers });
  const signOut = vi.fn();
  const page = await onPage(() => useChangePassword(signOut));
  const change = () =>
    act(async () => {
      const isOver = page.now();
      appNavigator().popups.top?.close(passwords);
      await isOver;
    });

  await change();
  expect(appNavigator().notice.value).toMatchObject({ kind: 'error', message: refused.errcode });
  expect(signOut).not.toHaveBeenCalled();
  await change();
  expect(signOut).toHaveBeenCalledOnce();

  expect(backend.bodies[0]).toEqual({
    tag: 'consumer',
    query: 'profile.mutation.change_query',
    variables: { reset_input: { type: 'change/update', ...passwords } },
  });
  expect(lines.join('\n')).toContain('PasswordChange(old_pwd: •••');
  expect(lines.join('\n')).not.toMatch(/Zebra|Okapi/);
});
