import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { DecodingError, type RecordType } from '#/core/records/fieldKinds';
import { type Outcome, parseOutcome } from './mutationOutcome';
import { rejectionIn } from './rejection';

/**
 * The part of the response that the reply record describes: all of it, or only its `data` field.
 */
type ReplyShape = 'jsonObject' | 'dataJsonObject';

type Variables = Readonly<Record<string, unknown>>;

/** Declares a request to the backend, and how its response is parsed. */
export interface Operation<I, R, T> {
  readonly tag: string;
  readonly query: string;
  readonly variables?: (input: I) => Variables;
  /**
   * For uploads, the folder where the backend stores the file. The request is then sent as a form.
   */
  readonly uploadFolder?: string;
  readonly reply: RecordType<R>;
  readonly shape?: ReplyShape;
  /**
   * Converts the response to the result of `run`. An empty response is `undefined`. If a part is
   * missing, `required` throws, and a mapper returns an empty result.
   */
  readonly result: (reply: R | undefined) => T;
  /** Whether the request can be retried automatically if its response was lost. */
  readonly isIdempotent: boolean;
  readonly isMutation: boolean;
  /**
   * Returns the reason if the backend has rejected the request. `run` then throws a
   * `RejectedException`.
   */
  readonly rejection?: (result: T, reply: R | undefined) => string | undefined;
  /** Publishes new data to the channels, such as `postUpdates`, so that all views show it. */
  readonly publishUpdates?: (input: I, result: T, reply: R | undefined) => void;
  /** Runs after a rejection. Refetches the affected item, which may have been removed. */
  readonly onRejected?: (input: I) => void;
}

type OperationDeclaration<I, R, T> = Omit<
  Operation<I, R, T>,
  'isIdempotent' | 'isMutation' | 'onRejected'
>;

export function query<R, T, I = void>(
  declaration: OperationDeclaration<I, R, T>,
): Operation<I, R, T> {
  return { ...declaration, isIdempotent: true, isMutation: false };
}

interface MutationDeclaration<I, R, T>
  extends OperationDeclaration<I, R, T>,
    Pick<Operation<I, R, T>, 'onRejected'> {
  readonly isIdempotent?: true;
}

/**
 * Declares an operation that changes data. It fails unless the response confirms success. Without
 * `result`, `run` returns the `Outcome` of the response.
 */
export function mutation<R, T, I = void>(
  declaration: MutationDeclaration<I, R, T>,
): Operation<I, R, T>;
export function mutation<R, I = void>(
  declaration: Omit<MutationDeclaration<I, R, Outcome>, 'result'>,
): Operation<I, R, Outcome>;
export function mutation(declaration: object): object {
  return {
    result: parseOutcome,
    rejection: rejectionIn,
    isIdempotent: false,
    ...declaration,
    isMutation: true,
  };
}

/** The position where the next page of a list begins. */
export interface PagePosition {
  readonly offset: number;
  readonly page: number;
  /** The items of the previous page, for lists that continue from a date instead of an offset. */
  readonly previousItems?: readonly unknown[];
}

export type PageRequest<I> = PagePosition & { readonly input: I };

interface PagedQueryDeclaration<I, R, T>
  extends Omit<OperationDeclaration<I, R, readonly T[]>, 'variables' | 'publishUpdates'> {
  readonly variables?: (input: I) => Variables;
  readonly publishUpdates?: (input: I, items: readonly T[], reply: R | undefined) => void;
  /** Returns the paging variables, if they aren't `offset` and a `limit` of 10. */
  readonly pagingVariables?: (position: PagePosition, variables: Variables) => Variables;
}

export function pagedQuery<R, T, I = void>({
  variables,
  pagingVariables = defaultPagingVariables,
  publishUpdates,
  ...declaration
}: PagedQueryDeclaration<I, R, T>): Operation<PageRequest<I>, R, readonly T[]> {
  return query({
    ...declaration,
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

/**
 * Returns the `data` of a response, or `undefined` for an empty response. Throws if only `data` is
 * missing.
 */
export function getReplyData<D>(
  reply: { readonly data: D } | undefined,
): NonNullable<D> | undefined {
  return reply && required(reply.data, 'data');
}

/**
 * Returns a field of the `data`, or `undefined` for an empty response. Throws if only the field is
 * missing.
 */
export function getReplyField<D, K extends keyof D & string>(
  reply: { readonly data: D | undefined } | undefined,
  name: K,
): NonNullable<D[K]> | undefined {
  return reply && required(required(reply.data, 'data')[name], name);
}

/** Returns a part of a response, or throws if it is missing. */
export function required<T>(part: T, name: string): NonNullable<T> {
  if (part !== null && part !== undefined) return part;
  const rootException = new DecodingError(`The reply has no "${name}"`);
  throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
}
