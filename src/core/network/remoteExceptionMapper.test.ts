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
const refused = (body: unknown, type = 'application/json', status = 401): HttpError => {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const headers = new Headers({ 'content-type': type });
  const reply: HttpReply = { status, headers, cookies: [], body: text };
  return new HttpError('badStatus', request, { reply });
};
const lost = (kind: HttpErrorKind) => new HttpError(kind, request);

const messages = new ExceptionMessageMapper((key) => key);
const error = { status_code: 401, error_code: 'E1', message: 'Not you' };

it.each([
  ['a refusal with its reason', refused({ error }), 'serverDefined', 'Not you'],
  [
    'a refusal in plain words',
    refused('Closed today', 'text/plain'),
    'serverDefined',
    'Closed today',
  ],
  ['a refusal without a reason', refused({}), 'serverDefined', 'something_went_wrong (UE-02)'],
  ['a refusal without a body', refused(''), 'serverUndefined', 'something_went_wrong (UE-03)'],
  [
    'the web page of a gateway',
    refused('<h1>502</h1>', 'text/html'),
    'serverUndefined',
    'something_went_wrong (UE-03)',
  ],
  [
    'an unreadable refusal',
    refused({ error: { message: 5 } }),
    'decodeError',
    'something_went_wrong (UE-06)',
  ],
  ['a broken refusal', refused('{"error":'), 'decodeError', 'something_went_wrong (UE-06)'],
  ['a late reply', lost('receiveTimeout'), 'timeout', 'no_internet_message'],
  ['a cancelled call', lost('cancelled'), 'cancellation', 'something_went_wrong (UE-04)'],
  ['a broken connection', lost('connectionLost'), 'network', 'no_internet_message'],
  ['anything else', new TypeError('x'), 'unknown', 'something_went_wrong (UE-05)'],
])('tells the user about %s', (_, failure, kind, message) => {
  const exception = toRemoteException(failure);
  expect(exception.kind.name).toBe(kind);
  expect(messages.map(exception)).toBe(message);
  expect(toRemoteException(exception)).toBe(exception);
});

it('keeps what the backend said about a refusal', () => {
  const exception = toRemoteException(refused({ error }));
  expect(exception.httpErrorCode).toBe(401);
  expect(exception.generalServerStatusCode).toBe(401);
  expect(exception.generalServerErrorId).toBe('E1');
  expect(toRemoteException(lost('cancelled')).generalServerStatusCode).toBe(-1);
  expect(messages.map(new UncaughtException(new Error('x')))).toBe('something_went_wrong (UE-00)');
});

it.each([
  [parseErrorWithCode, { error: { code: 7, message: 'm' } }, { code: 7, message: 'm' }],
  [parseErrorWithMessage, { error: { message: 'm' } }, { code: -1, message: 'm' }],
  [parseErrorList, [{ code: 7, message: 'm' }], { code: 7, message: 'm' }],
  [parseErrorDescription, { error_description: 'm' }, { code: -1, message: 'm' }],
  [parseFirstError, { errors: [{ message: 'm' }, { message: 'n' }] }, { code: -1, message: 'm' }],
])('reads other forms of refusal', (parse, body, { code, message }) => {
  const exception = toRemoteException(refused({}), () => parse(body));
  expect(exception.generalServerStatusCode).toBe(code);
  expect(exception.generalServerMessage).toBe(message);
  expect(() => parse('text')).toThrow('decodeError');
});
