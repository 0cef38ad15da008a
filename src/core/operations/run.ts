import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { apiClient } from '#/core/network/clients';
import { graphForm } from '#/core/network/graphForm';
import { dataJsonObject, jsonObject, type ReplyConverter } from '#/core/network/successReplies';
import { DecodingError } from '#/core/records/kinds';
import { nextMoment, noteChange } from '#/core/state/moments';
import { reportBug } from '#/core/state/reportBug';
import { asking, type Told } from '#/core/state/told';
import { heardNo } from './certain';
import { mayBeDone } from './mayBeDone';
import type { Operation } from './operation';
import { sharedAnswers } from './sharedAnswers';
import { futureUseCase } from './useCase';

export interface Options {
  /** The path of the file that goes with the call. */
  readonly file?: string;
  /** The answer is for somebody who asks the same in a moment. */
  readonly isAhead?: boolean;
}

/** Calls without an input are run without one. */
// biome-ignore lint/suspicious/noConfusingVoidType: the input of an operation that takes none
type Given<I> = [I] extends [void]
  ? [input?: undefined, options?: Options]
  : [input: I, options?: Options];

/** Asks the backend, reads its reply and gives what the operation makes of it. */
export function run<I, R, T>(operation: Operation<I, R, T>, ...given: Given<I>): Promise<T> {
  const [input, { file, isAhead } = {}] = given;
  const ask = futureUseCase(operation.query, (input: I) =>
    asking((told) => answerTo(operation, input, told, file)),
  );
  if (operation.isChange) return ask(input as I);
  return sharedAnswers().find(operation, input as I, () => ask(input as I), isAhead);
}

async function answerTo<I, R, T>(
  operation: Operation<I, R, T>,
  input: I,
  told: Told,
  file: string | undefined,
): Promise<T> {
  const { tag, query, variables, folder, mayRepeat, isChange } = operation;
  const request = { tag, query, ...(variables && { variables: variables(input) }) };
  const body = folder === undefined ? request : await graphForm(request, { folder, path: file });
  const sentAt = nextMoment();
  const sent = apiClient().request('/api/graph', converterOf(operation), { body, mayRepeat });
  // Also when it has failed: it may have been made all the same.
  if (isChange) sent.finally(() => noteChange(sentAt)).catch(() => {});
  const read = sent.then((reply) => ({ reply, ...understand(operation, reply) }));
  const { reply, outcome, refusal } = await (mayRepeat ? read : read.catch(failedChange));
  try {
    const tellNews = () => operation.news?.(input, outcome, reply);
    if (refusal !== undefined) operation.afterRefusal?.(input);
    else if (isChange) tellNews();
    else told.answer(tellNews);
  } catch (error) {
    // The change has been made, even if a listener throws.
    reportBug(error);
  }
  if (refusal !== undefined) throw new Refusal(refusal, outcome);
  return outcome;
}

/** A reply that the app can't make anything of is told to the user; only the app's own mistakes are bugs. */
function understand<I, R, T>(operation: Operation<I, R, T>, reply: R | undefined) {
  try {
    const outcome = operation.result(reply);
    const refusal = operation.refusal?.(outcome, reply);
    // An empty reply is no refusal: the change may have been made.
    if (operation.isChange && refusal !== undefined) heardNo(reply);
    return { outcome, refusal };
  } catch (rootException) {
    if (rootException instanceof RemoteException) throw rootException;
    if (!(rootException instanceof DecodingError)) reportBug(rootException);
    throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
  }
}

function failedChange(failure: unknown): never {
  throw mayBeDone(failure) ? new OutcomeUnknown(failure) : failure;
}

function converterOf<I, R, T>({ reply, shape }: Operation<I, R, T>): ReplyConverter<R> {
  if (shape !== 'dataJsonObject') return jsonObject(reply);
  const wrapped = dataJsonObject(reply);
  return (json) => wrapped(json)?.data;
}
