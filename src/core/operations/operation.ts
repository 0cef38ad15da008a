import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { DecodingError, type RecordType } from '#/core/records/fieldKinds';
import { type Outcome, parseOutcome } from './mutationOutcome';
import { rejectionIn } from './rejection';

/** How the reply is wrapped: whole, or as the "data" member of an envelope with paging details. */
type ReplyShape = 'jsonObject' | 'dataJsonObject';

type Variables = Readonly<Record<string, unknown>>;

/** One call of the backend as a row: what is sent, how the reply is read and what comes of it. */
export interface Operation<I, R, T> {
  readonly tag: string;
  readonly query: string;
  /** Left out for calls without variables. */
  readonly variables?: (input: I) => Variables;
  /** Set for a call that goes out as a form, with a file: the folder where the service keeps it. */
  readonly uploadFolder?: string;
  readonly reply: RecordType<R>;
  readonly shape?: ReplyShape;
  /**
   * The way from the reply to what the caller gets. A reply without a body arrives as undefined;
   * `required` makes a missing part a failure, a mapper makes it an empty result.
   */
  readonly result: (reply: R | undefined) => T;
  /** Whether a lost call may be sent again without doing anything twice. */
  readonly isIdempotent: boolean;
  readonly isMutation: boolean;
  /** Why the service has not done what it was asked for, if it says so. Such a call has failed. */
  readonly rejection?: (result: T, reply: R | undefined) => string | undefined;
  /** Tells `UpdateChannel` what the answer has made known, so that every place that shows it follows. */
  readonly publishUpdates?: (input: I, result: T, reply: R | undefined) => void;
  /** After a refusal: loads what the call was about again, which may be gone. */
  readonly onRejected?: (input: I) => void;
}

type OperationRow<I, R, T> = Omit<Operation<I, R, T>, 'isIdempotent' | 'isMutation' | 'onRejected'>;

/** A call that only reads. */
export function query<R, T, I = void>(row: OperationRow<I, R, T>): Operation<I, R, T> {
  return { ...row, isIdempotent: true, isMutation: false };
}

interface MutationRow<I, R, T>
  extends OperationRow<I, R, T>,
    Pick<Operation<I, R, T>, 'onRejected'> {
  readonly isIdempotent?: true;
}

/**
 * A call that changes something. It has failed unless the reply says that it was done. Once lost, it is
 * sent again only if its row says that doing it twice is the same as once. Without a `result` it gives what
 * the service says of the change.
 */
export function mutation<R, T, I = void>(row: MutationRow<I, R, T>): Operation<I, R, T>;
export function mutation<R, I = void>(
  row: Omit<MutationRow<I, R, Outcome>, 'result'>,
): Operation<I, R, Outcome>;
export function mutation(row: object): object {
  return {
    result: parseOutcome,
    rejection: rejectionIn,
    isIdempotent: false,
    ...row,
    isMutation: true,
  };
}

/** Where a list stands: what a page request builds its paging variables from. */
export interface PagePosition {
  /** Items loaded since the last refresh. */
  readonly offset: number;
  /** Pages with items loaded since the last refresh. */
  readonly page: number;
  /** The items of the latest page, for a list that goes on from a date. */
  readonly latest?: readonly unknown[];
}

export type PageRequest<I> = PagePosition & { readonly input: I };

interface PagedQueryDeclaration<I, R, T>
  extends Omit<OperationRow<I, R, readonly T[]>, 'variables' | 'publishUpdates'> {
  readonly variables?: (input: I) => Variables;
  readonly publishUpdates?: (input: I, items: readonly T[], reply: R | undefined) => void;
  /** The paging variables, where they are not "offset" and "limit" 10. */
  readonly pagingVariables?: (position: PagePosition, variables: Variables) => Variables;
}

/** A call that reads a long list page by page. */
export function pagedQuery<R, T, I = void>({
  variables,
  pagingVariables = defaultPagingVariables,
  publishUpdates,
  ...row
}: PagedQueryDeclaration<I, R, T>): Operation<PageRequest<I>, R, readonly T[]> {
  return query({
    ...row,
    variables: ({ input, ...position }: PageRequest<I>) => {
      const inputVariables = variables?.(input) ?? {};
      return { ...inputVariables, ...pagingVariables(position, inputVariables) };
    },
    publishUpdates: ({ input }, items, reply) => publishUpdates?.(input, items, reply),
  });
}

function defaultPagingVariables({ offset }: PagePosition, { offset: start }: Variables): Variables {
  return { offset: offset + (typeof start === 'number' ? start : 0), limit: 10 };
}

/** The "data" of a reply. Only a reply without a body may lack it, any other has failed. */
export function getReplyData<D>(
  reply: { readonly data: D } | undefined,
): NonNullable<D> | undefined {
  return reply && required(reply.data, 'data');
}

/** One part of a reply's data. Only a reply without a body may lack it. */
export function getReplyField<D, K extends keyof D & string>(
  reply: { readonly data: D | undefined } | undefined,
  name: K,
): NonNullable<D[K]> | undefined {
  return reply && required(required(reply.data, 'data')[name], name);
}

/** The part of a reply without which the call has failed. */
export function required<T>(part: T, name: string): NonNullable<T> {
  if (part !== null && part !== undefined) return part;
  const rootException = new DecodingError(`The reply has no "${name}"`);
  throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
}
