// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { appNavigator } from '#/navigation/appNavigator';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { PasswordChange } from './passwordForm';
import { useChangePassword } from './useChangePassword';

afterEach(() => vi.restoreAllMocks());

const passwords = new PasswordChange({
  old_pwd: 'Zebra 7 ',
  new_pwd: 'Okapi 8 ',
  confirmed_pwd: 'Okapi 8 ',
});

it('sends the passwords as typed, never logs them, and signs the user out afterwards', async () => {
  const lines: string[] = [];
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const) {
    vi.spyOn(console, level).mockImplementation((...line) => void lines.push(line.join(' ')));
  }
  const rejectedReply = { success: 0, errcode: 'Not your password' };
  const replies = [rejectedReply, { success: 1 }].map((resetPassword) =>
    jsonReply({ data: { resetPassword } }),
  );
  const backend = new MemoryBackend({ 'profile.mutation.change_query': replies });
  const signOut = vi.fn();
  const page = await renderHookOnPage(() => useChangePassword(signOut));
  const change = () =>
    act(async () => {
      const isFinished = page.current();
      appNavigator().popups.top?.close(passwords);
      await isFinished;
    });

  await change();
  expect(appNavigator().toast.value).toMatchObject({
    kind: 'error',
    message: rejectedReply.errcode,
  });
  expect(signOut).not.toHaveBeenCalled();
  await change();
  expect(signOut).toHaveBeenCalledOnce();

  expect(backend.sentBodies[0]).toEqual({
    tag: 'consumer',
    query: 'profile.mutation.change_query',
    variables: { reset_input: { type: 'change/update', ...passwords } },
  });
  expect(lines.join('\n')).toContain('PasswordChange(old_pwd: •••');
  expect(lines.join('\n')).not.toMatch(/Zebra|Okapi/);
});
