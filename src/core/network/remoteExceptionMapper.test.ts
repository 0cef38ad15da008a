/*
 * Tests how failures become exceptions and which text the user then sees. A failure goes through
 * `toRemoteException`, and the result through `ExceptionMessageMapper`, so the table checks both
 * steps together. The remaining tests cover the details taken from a rejection and the parsers for
 * other error formats.
 */
import { expect, it } from 'vitest';
import { ExceptionMessageMapper } from '#/core/failures/exceptionMessageMapper';
import { UncaughtException } from '#/core/failures/uncaughtException';
import { equalTimeouts } from './httpClient';
import { HttpError, type HttpErrorKind } from './httpError';
import { toRemoteException } from './remoteExceptionMapper';
import {
  parseErrorDescription,
  parseErrorList,
  parseErrorWithCode,
  parseErrorWithMessage,
  parseFirstError,
} from './serverErrorParsers';
import type { HttpReply, HttpRequest } from './transport';

const request: HttpRequest = {
  method: 'POST',
  url: new URL('https://teams.example/chef/api/graph'),
  headers: {},
  timeouts: equalTimeouts(1),
};
const rejection = (body: unknown, type = 'application/json', status = 401): HttpError => {
  // Text is used as it is, so a case can contain broken JSON, a web page or no body. Other values
  // are converted to JSON.
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const headers = new Headers({ 'content-type': type });
  const reply: HttpReply = { status, headers, cookies: [], body: text };
  return new HttpError('badStatus', request, { reply });
};
const httpError = (kind: HttpErrorKind) => new HttpError(kind, request);

/**
 * Translation returns the key itself, so the expected messages are keys and don't depend on a
 * language.
 */
const messages = new ExceptionMessageMapper((key) => key);
const error = { status_code: 401, error_code: 'E1', message: 'Not you' };

// Similar bodies lead to different results. `{}` is a readable answer without a reason, while an
// empty body says nothing, so their codes are UE-02 and UE-03. Plain text is shown to the user,
// but a web page isn't. A message that is a number, or JSON that breaks off, counts as a decoding
// error.
it.each([
  ['a rejection with a reason', rejection({ error }), 'serverDefined', 'Not you'],
  [
    'a rejection in plain text',
    rejection('Closed today', 'text/plain'),
    'serverDefined',
    'Closed today',
  ],
  ['a rejection without a reason', rejection({}), 'serverDefined', 'something_went_wrong (UE-02)'],
  ['a rejection without a body', rejection(''), 'serverUndefined', 'something_went_wrong (UE-03)'],
  [
    'the web page of a gateway',
    rejection('<h1>502</h1>', 'text/html'),
    'serverUndefined',
    'something_went_wrong (UE-03)',
  ],
  [
    'a rejection with an unknown structure',
    rejection({ error: { message: 5 } }),
    'decodeError',
    'something_went_wrong (UE-06)',
  ],
  [
    'a rejection with invalid JSON',
    rejection('{"error":'),
    'decodeError',
    'something_went_wrong (UE-06)',
  ],
  ['a timeout', httpError('receiveTimeout'), 'timeout', 'no_internet_message'],
  ['a cancelled request', httpError('cancelled'), 'cancellation', 'something_went_wrong (UE-04)'],
  ['a httpError connection', httpError('connectionLost'), 'network', 'no_internet_message'],
  ['an unknown error', new TypeError('x'), 'unknown', 'something_went_wrong (UE-05)'],
])('shows the right message for %s', (_, failure, kind, message) => {
  const exception = toRemoteException(failure);
  expect(exception.kind.name).toBe(kind);
  expect(messages.map(exception)).toBe(message);
  // An exception that is already mapped must come back as the same object, so mapping twice loses
  // nothing.
  expect(toRemoteException(exception)).toBe(exception);
});

it('keeps the details of a rejection', () => {
  const exception = toRemoteException(rejection({ error }));
  // This comes from the status of the reply, and the next value from `status_code` in the body.
  // Both happen to be 401 here.
  expect(exception.httpErrorCode).toBe(401);
  expect(exception.generalServerStatusCode).toBe(401);
  expect(exception.generalServerErrorId).toBe('E1');
  // A cancelled request has no reply, and -1 stands for the absent code.
  expect(toRemoteException(httpError('cancelled')).generalServerStatusCode).toBe(-1);
  expect(messages.map(new UncaughtException(new Error('x')))).toBe('something_went_wrong (UE-00)');
});

// -1 again marks a format without a code. `parseErrorList` expects the list at the top level, and
// `parseFirstError` ignores `n`, the second message.
it.each([
  [parseErrorWithCode, { error: { code: 7, message: 'm' } }, { code: 7, message: 'm' }],
  [parseErrorWithMessage, { error: { message: 'm' } }, { code: -1, message: 'm' }],
  [parseErrorList, [{ code: 7, message: 'm' }], { code: 7, message: 'm' }],
  [parseErrorDescription, { error_description: 'm' }, { code: -1, message: 'm' }],
  [parseFirstError, { errors: [{ message: 'm' }, { message: 'n' }] }, { code: -1, message: 'm' }],
])('parses other error formats', (parse, body, { code, message }) => {
  // The parser reads `body` from the table and not the rejection's `{}`, so the details can only
  // come from the parser under test.
  const exception = toRemoteException(rejection({}), () => parse(body));
  expect(exception.generalServerStatusCode).toBe(code);
  expect(exception.generalServerMessage).toBe(message);
  // Text has none of these structures, so each parser must throw rather than return an error
  // without details.
  expect(() => parse('text')).toThrow('decodeError');
});
