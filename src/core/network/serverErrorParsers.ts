/*
 * Turns the error bodies of several services into one `ServerError`. Each parser is built by
 * `createParser` from a check of the outer structure and a function that reads the fields through
 * record classes. Whatever fails on the way, be it the check, a field or a missing error, leaves
 * the parser as a `RemoteException` of the kind `decodeError`. The parsers share no state and can
 * be called in any order.
 */
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { ServerError, ServerErrorDetail } from '#/core/failures/serverError';
import { integer, isObject, list, nested, string } from '#/core/records/fields';
import { print } from '#/core/records/printing';
import { record } from '#/core/records/record';

/** Parses the body of an error response. Throws a `decodeError` if that fails. */
export type ServerErrorParser = (body: unknown) => ServerError;

class Problem extends record('Problem', {
  statusCode: integer('status_code'),
  errorCode: string('error_code'),
  message: string('message'),
}) {}
class CodedProblem extends record('CodedProblem', {
  code: integer('code'),
  message: string('message'),
}) {}
class Message extends record('Message', { message: string('message') }) {}

class ErrorBody extends record('ErrorBody', { error: nested(Problem, 'error') }) {}
class CodedErrorBody extends record('CodedErrorBody', { error: nested(CodedProblem, 'error') }) {}
class MessageBody extends record('MessageBody', { error: nested(Message, 'error') }) {}
class DescriptionBody extends record('DescriptionBody', {
  description: string('error_description'),
}) {}
class ErrorsBody extends record('ErrorsBody', { errors: list(Message, 'errors') }) {}

/** The error format of the backend: {"error": {"status_code", "error_code", "message"}} */
export const parseErrorObject = createParser('a map', isObject, (body) => {
  // The error may be absent here: `{}` gives a `ServerError` without code, ID or message instead
  // of a failure. The other parsers that read "error" insist on it with `requireError`.
  const { error } = ErrorBody.fromJson(body);
  return new ServerError({
    generalServerStatusCode: error?.statusCode,
    generalServerErrorId: error?.errorCode,
    generalMessage: error?.message,
  });
});

// Error formats of other services. The app doesn't use them yet.

/** {"error": {"code", "message"}} */
export const parseErrorWithCode = createParser('a map', isObject, (body) => {
  // The `TypeError` of `requireError` is thrown inside `read`, so `createParser` converts it into
  // a `decodeError`.
  const { code, message } = requireError(CodedErrorBody.fromJson(body).error);
  return new ServerError({ generalServerStatusCode: code, generalMessage: message });
});

/** {"error": {"message"}} */
export const parseErrorWithMessage = createParser('a map', isObject, (body) => {
  const { message } = requireError(MessageBody.fromJson(body).error);
  return new ServerError({ generalMessage: message });
});

/** [{"code", "message"}] */
export const parseErrorList = createParser('a list', Array.isArray, (body) => {
  // Every entry is decoded before any detail is built, so one entry that throws rejects the whole
  // list. An empty list is accepted and gives an empty `errors`.
  const problems = body.map((problem) => CodedProblem.fromJson(problem));
  const errors = problems.map(
    ({ code, message }) => new ServerErrorDetail({ serverStatusCode: code, message }),
  );
  return new ServerError({ errors });
});

/** {"error_description"} */
export const parseErrorDescription = createParser('a map', isObject, (body) => {
  return new ServerError({ generalMessage: DescriptionBody.fromJson(body).description });
});

/** {"errors": [{"message"}]}, of which only the first error is used. */
export const parseFirstError = createParser('a map', isObject, (body) => {
  // A missing or empty list has no first entry and is rejected, whereas a first entry without a
  // message is accepted with ''. For the messages "a" and "b", the result is "a".
  const { message = '' } = requireError(ErrorsBody.fromJson(body).errors?.[0]);
  return new ServerError({ generalMessage: message });
});

/**
 * Combines the check and the reader into a parser. It has to be a function declaration, since the
 * constants above already call it while the module loads.
 */
function createParser<B>(
  expected: string,
  isExpected: (body: unknown) => body is B,
  read: (body: B) => ServerError,
): ServerErrorParser {
  return (body) => {
    try {
      // A body of the wrong structure falls through to the code after the `try`. If that error
      // were thrown inside, the `catch` would wrap it in a second `RemoteException`.
      if (isExpected(body)) return read(body);
    } catch (rootException) {
      throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
    }
    // Here the root exception is a text that shows the body, because no error has been caught.
    const rootException = `Response ${print(body)} is not ${expected}`;
    throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
  };
}

function requireError<T>(part: T | undefined): T {
  // Only `undefined` counts as missing. Values such as '' or 0 are returned unchanged.
  if (part === undefined) throw new TypeError('The reply names no error');
  return part;
}
