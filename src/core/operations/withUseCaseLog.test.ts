/*
 * Checks the wrapper against a mocked console: what it logs must hide secrets, and what it throws
 * must be an `AppException`. Both console methods write into one shared array, which the first
 * test empties as it reads it.
 */
import { expect, test, vi } from 'vitest';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { withUseCaseLog } from './withUseCaseLog';

class LoginInput extends record('LoginInput', { baseURL: string(), ssoToken: string().secret() }) {}

const lines: string[] = [];
for (const method of ['info', 'error'] as const) {
  vi.spyOn(console, method).mockImplementation((line) => lines.push(line));
}

test('logs the input and output of a use case without secrets', async () => {
  const login = withUseCaseLog('AuthRepository', async ({ baseURL }: LoginInput) => [baseURL]);
  // The two values are masked for different reasons: `ssoToken` because its field is declared
  // secret, `a_t` because of the URL itself. The output is a plain array without field
  // declarations, so only the second applies there.
  const input = new LoginInput({ baseURL: 'https://a.example?a_t=123', ssoToken: 'abc' });
  await login(input);
  expect(lines.splice(0)).toEqual([
    '[AuthRepository] 💡 FutureUseCase Input: LoginInput(baseURL: https://a.example?a_t=•••, ssoToken: •••)',
    '[AuthRepository] 💡 FutureUseCase Output: [https://a.example?a_t=•••]',
  ]);
});

test('rethrows an `AppException` unchanged, and wraps all other errors', async () => {
  const rejection = new RemoteException(RemoteExceptionKind.serverDefined);
  const bug = new TypeError('x is undefined');
  const fail = withUseCaseLog('Fail', async (error: Error) => {
    throw error;
  });
  // `toBe` compares identity, so even an equal copy would fail.
  await expect(fail(rejection)).rejects.toBe(rejection);
  await expect(fail(bug)).rejects.toMatchObject({ rootError: bug });
});
