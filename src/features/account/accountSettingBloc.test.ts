import { afterEach, expect, it, vi } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { appNavigator } from '#/navigation/appNavigator';
import { memoryPage } from '#/navigation/memoryPage';
import { AccountSettingBloc } from './accountSettingBloc';
import { AccountSettingApis, PasswordChange } from './records';

afterEach(() => vi.restoreAllMocks());

const body = new PasswordChange({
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
  const bloc = new AccountSettingBloc(signOut);
  bloc.commonBloc = memoryPage();
  const change = () => bloc.add(new AccountSettingApis({ whichApi: 'update_password', body }));

  await change();
  expect(appNavigator().notice.value).toMatchObject({ kind: 'error', message: refused.errcode });
  expect(signOut).not.toHaveBeenCalled();
  await change();
  expect(signOut).toHaveBeenCalledOnce();

  expect(backend.bodies[0]).toEqual({
    tag: 'consumer',
    query: 'profile.mutation.change_query',
    variables: { reset_input: { type: 'change/update', ...body } },
  });
  expect(lines.join('\n')).toContain('AccountSettingApis(whichApi: update_password');
  expect(lines.join('\n')).not.toMatch(/Zebra|Okapi/);
});
