import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { reportBug } from '#/core/logging/reportBug';
import { apiClient } from '#/core/network/clients';
import { createGraphForm } from '#/core/network/graphForm';
import { dataJsonObject, jsonObject, type ReplyConverter } from '#/core/network/successReplies';
import { DecodingError } from '#/core/records/fieldKinds';
import { type InFlightRequest, trackRequest } from '#/core/updates/inFlightRequest';
import { nextTimestamp, recordMutation } from '#/core/updates/logicalClock';
import { isOutcomeUnknown } from './isOutcomeUnknown';
import type { Operation } from './operation';
import { queryCache } from './queryCache';
import { requireRejectionContent } from './requireContent';
import { withUseCaseLog } from './withUseCaseLog';

export interface RunOptions {
  /** The path of the file to upload. */
  readonly file?: string;
  /** Whether this is a prefetch, whose response is stored for the next equal query. */
  readonly isPrefetch?: boolean;
}

/** The arguments after the operation. Operations without input need none. */
// biome-ignore lint/suspicious/noConfusingVoidType: the input of an operation that takes none
type RunArguments<I> = [I] extends [void]
  ? [input?: undefined, options?: RunOptions]
  : [input: I, options?: RunOptions];

/**
 * Sends a request to the backend, and returns the result. Throws a `RejectedException` if the
 * backend has rejected it, and an `OutcomeUnknownException` if the response to a mutation was lost.
 */
export function run<I, R, T>(operation: Operation<I, R, T>, ...args: RunArguments<I>): Promise<T> {
  const [input, { file, isPrefetch } = {}] = args;
  const send = withUseCaseLog(operation.query, (input: I) =>
    trackRequest((inFlight) => sendOperation(operation, input, inFlight, file)),
  );
  if (operation.isMutation) return send(input as I);
  return queryCache().getOrFetch(operation, input as I, () => send(input as I), isPrefetch);
}

async function sendOperation<I, R, T>(
  operation: Operation<I, R, T>,
  input: I,
  inFlight: InFlightRequest,
  file: string | undefined,
): Promise<T> {
  const { tag, query, variables, uploadFolder: folder, isIdempotent, isMutation } = operation;
  const request = { tag, query, ...(variables && { variables: variables(input) }) };
  const body =
    folder === undefined ? request : await createGraphForm(request, { folder, path: file });
  const sentAt = nextTimestamp();
  const response = apiClient().request('/api/graph', replyConverter(operation), {
    body,
    isIdempotent,
  });
  // Record the mutation even if the request fails, since the backend may have processed it.
  if (isMutation) response.finally(() => recordMutation(sentAt)).catch(() => {});
  const parsedResponse = response.then((reply) => ({ reply, ...interpretReply(operation, reply) }));
  const { reply, outcome, rejection } = await (isIdempotent
    ? parsedResponse
    : parsedResponse.catch(throwMutationFailure));
  try {
    const publishUpdates = () => operation.publishUpdates?.(input, outcome, reply);
    if (rejection !== undefined) operation.onRejected?.(input);
    else if (isMutation) publishUpdates();
    else inFlight.publish(publishUpdates);
  } catch (error) {
    // The request has succeeded, even if a subscriber throws.
    reportBug(error);
  }
  if (rejection !== undefined) throw new RejectedException(rejection, outcome);
  return outcome;
}

/**
 * Converts the response. Reports unexpected errors as bugs of the app, but not invalid responses.
 */
function interpretReply<I, R, T>(operation: Operation<I, R, T>, reply: R | undefined) {
  try {
    const outcome = operation.result(reply);
    const rejection = operation.rejection?.(outcome, reply);
    // An empty response isn't a rejection. The backend may have processed the request.
    if (operation.isMutation && rejection !== undefined) requireRejectionContent(reply);
    return { outcome, rejection };
  } catch (rootException) {
    if (rootException instanceof RemoteException) throw rootException;
    if (!(rootException instanceof DecodingError)) reportBug(rootException);
    throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
  }
}

function throwMutationFailure(failure: unknown): never {
  throw isOutcomeUnknown(failure) ? new OutcomeUnknownException(failure) : failure;
}

function replyConverter<I, R, T>({ reply, shape }: Operation<I, R, T>): ReplyConverter<R> {
  if (shape !== 'dataJsonObject') return jsonObject(reply);
  const wrappedData = dataJsonObject(reply);
  return (json) => wrappedData(json)?.data;
}
