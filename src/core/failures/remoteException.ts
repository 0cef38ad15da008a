/*
 * Describes a failed backend request by its kind, HTTP status, parsed server error and root cause.
 * The getters derive everything else from these fields: whether a retry makes sense, and which
 * message, status code and id of the server error to use. Subclasses override some getters, which
 * also changes the getters built on them.
 */
import { enumeration, type MemberOf } from '#/core/records/enumeration';
import { print } from '#/core/records/printing';
import { AppException, AppExceptionType } from './appException';
import type { ServerError } from './serverError';

/** `badCertificate` and `refreshTokenFailed` aren't used at present. */
export const RemoteExceptionKind = enumeration('RemoteExceptionKind', [
  'noInternet',
  'network',
  'serverDefined',
  'serverUndefined',
  'badCertificate',
  'decodeError',
  'refreshTokenFailed',
  'timeout',
  'cancellation',
  'unknown',
]);
export type RemoteExceptionKind = MemberOf<typeof RemoteExceptionKind>;

interface Details {
  /** The HTTP status, or -1 for an error response without one. */
  readonly httpErrorCode?: number;
  readonly serverError?: ServerError;
  readonly rootException?: unknown;
}

/** A failed request to the backend. */
export class RemoteException extends AppException {
  override readonly name = 'RemoteException';
  readonly type = AppExceptionType.remote;
  readonly httpErrorCode: number | undefined;
  readonly serverError: ServerError | undefined;
  readonly rootException: unknown;

  constructor(
    readonly kind: RemoteExceptionKind,
    { httpErrorCode, serverError, rootException }: Details = {},
  ) {
    // The kind serves as the error's message, and the root exception is also passed on as the
    // standard `cause`.
    super(String(kind), { cause: rootException });
    this.httpErrorCode = httpErrorCode;
    this.serverError = serverError;
    this.rootException = rootException;
  }

  override get isConnectionError(): boolean {
    const { noInternet, network, timeout } = RemoteExceptionKind;
    return [noInternet, network, timeout].includes(this.kind as typeof noInternet);
  }

  /**
   * Whether the backend is down or overloaded: status 500 or above, without a message of its own.
   */
  get isServerError(): boolean {
    // A missing status counts as 0, and -1 is below 500 too, so neither is a server error. Status
    // 503 is one, 404 is not.
    return this.kind === RemoteExceptionKind.serverUndefined && (this.httpErrorCode ?? 0) >= 500;
  }

  /** Whether the same request may succeed as soon as the connection or the backend works again. */
  get isTemporary(): boolean {
    return this.isConnectionError || this.isServerError;
  }

  get generalServerMessage(): string | undefined {
    // The general message wins over the first detail, and further details are ignored. `??` skips
    // only null and undefined, so an empty general message would be returned as it is.
    return this.serverError?.generalMessage ?? this.serverError?.errors[0]?.message;
  }

  get generalServerStatusCode(): number {
    const { generalServerStatusCode, errors } = this.serverError ?? {};
    // Falls back in the same order, and ends with -1 if there is no server error or neither place
    // has a code.
    return generalServerStatusCode ?? errors?.[0]?.serverStatusCode ?? -1;
  }

  get generalServerErrorId(): string | undefined {
    return this.serverError?.generalServerErrorId ?? this.serverError?.errors[0]?.serverErrorId;
  }

  override toString(): string {
    const { rootException: root } = this;
    // The stack trace is that of the root exception, and stays empty if the root is not an
    // `Error`.
    const lines = [
      `kind: ${this.kind}`,
      `httpErrorCode: ${print(this.httpErrorCode)},`,
      `serverError: ${print(this.serverError)},`,
      `rootException: ${print(root)},`,
      `generalServerMessage: ${print(this.generalServerMessage)},`,
      `generalServerStatusCode: ${this.generalServerStatusCode},`,
      `generalServerErrorId: ${print(this.generalServerErrorId)},`,
      `stackTrace: ${root instanceof Error ? print(root.stack) : ''},`,
    ];
    return ['RemoteException: {', ...lines.map((line) => `      ${line}`), '}'].join('\n');
  }
}
