/*
 * Checks two promises of the password sign-in by sending events to a real `LoginBloc` whose
 * requests are answered by a `MemoryBackend`. Console output is collected in `lines` rather than
 * printed, so that a test can search it. Each test sets up its replies before it creates the bloc.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { AppEnvironment } from '#/core/config/environment';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { LoginBloc } from './loginBloc';
import {
  EmailTextFieldChanged,
  LoginWithPasswordButtonPressed,
  PasswordTextFieldChanged,
} from './loginState';

const lines: unknown[] = [];
beforeEach(() => {
  for (const level of ['info', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((line) => lines.push(line));
  }
});

it('never logs a password', async () => {
  // The status 500 takes the sign-in down its error path, where a failure could be logged together
  // with the request.
  new MemoryBackend({ validatePassword: jsonReply({}, { status: 500 }) });
  const bloc = new LoginBloc(async () => {});
  await bloc.add(new EmailTextFieldChanged({ email: 'ana@acme.example' }));
  await bloc.add(new PasswordTextFieldChanged({ password: 'Zebra-7?' }));
  await bloc.add(new LoginWithPasswordButtonPressed());
  const logText = `${lines.join()}${bloc.state}`;
  // Shows that the text does contain field values. Otherwise the next check could pass just
  // because nothing was written.
  expect(logText).toContain('ana@acme.example');
  expect(logText).not.toMatch(/Zebra-7|WmVicmEtNz8/);
});

it('switches to the default backend after a sign-in with a password', async () => {
  new MemoryBackend({
    validatePassword: jsonReply({ data: { validatePassword: { success: 1 } } }),
  });
  // Plays the part of a backend stored by an earlier sign-in link, which the bloc has to remove
  // before it opens the main page.
  await preferences().set('baseURL', 'https://acme.teams.morvane.example/');
  const openMainPage = vi.fn(async () => {});
  // No password is entered first, because the bloc doesn't check for one here. Only the page's
  // button does.
  await new LoginBloc(openMainPage).add(new LoginWithPasswordButtonPressed());
  expect(openMainPage).toHaveBeenCalledOnce();
  expect(session().baseUrl.href).toBe(AppEnvironment.webAppBaseUrl());
});
