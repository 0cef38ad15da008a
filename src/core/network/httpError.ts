import type { HttpReply, HttpRequest } from './transport';

export type HttpErrorKind =
  | 'connectTimeout'
  | 'sendTimeout'
  | 'receiveTimeout'
  | 'badCertificate'
  /** No connection was made. */
  | 'unreachable'
  /** The connection was lost, or it is unknown whether there was one. */
  | 'connectionLost'
  | 'badStatus'
  | 'cancelled'
  | 'unknown';

const notSentKinds = new Set<HttpErrorKind>(['connectTimeout', 'badCertificate', 'unreachable']);

interface HttpErrorDetails {
  readonly reply?: HttpReply;
  readonly cause?: unknown;
}

export class HttpError extends Error {
  override readonly name = 'HttpError';
  readonly reply: HttpReply | undefined;

  constructor(
    readonly kind: HttpErrorKind,
    readonly request: HttpRequest,
    { reply, cause }: HttpErrorDetails = {},
  ) {
    super(reply ? `${kind} ${reply.status}` : kind, { cause });
    this.reply = reply;
  }

  /** Whether the request has certainly not reached the server. */
  get wasNeverSent(): boolean {
    return notSentKinds.has(this.kind);
  }
}
