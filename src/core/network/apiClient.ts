import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';
import type { HttpClient } from './httpClient';
import { toRemoteException } from './remoteExceptionMapper';
import { isWebPage, parseReplyBody } from './replyData';
import type { ReplyConverter } from './successReplies';
import type { HttpReply, HttpRequest } from './transport';

export interface RequestOptions
  extends Pick<HttpRequest, 'isIdempotent' | 'signal'>,
    Partial<Pick<HttpRequest, 'headers'>> {
  /** An object that is sent as JSON, or a form. */
  readonly body?: Readonly<Record<string, unknown>> | Blob;
  /** The backend that receives the request, if it isn't the user's own. */
  readonly backend?: URL;
}

/**
 * Sends requests, and throws all errors as `RemoteException`. `Target` is the type that identifies
 * an endpoint: a path or a URL.
 */
export class ApiClient<Target> {
  constructor(
    private readonly http: HttpClient,
    private readonly urlOf: (target: Target, options: RequestOptions) => URL,
  ) {}

  /** Returns `undefined` if the response is empty. */
  async request<R>(
    target: Target,
    convert: ReplyConverter<R>,
    options: RequestOptions = {},
  ): Promise<R | undefined> {
    const { body, headers, isIdempotent, signal } = options;
    try {
      const reply = await this.http.send({
        headers,
        isIdempotent,
        signal,
        method: 'POST',
        url: this.urlOf(target, options),
        body: body instanceof Blob ? body : body && JSON.stringify(body),
      });
      return decode(reply, convert);
    } catch (error) {
      AppLogger.error(`Error:: ${print(error)}`, { name: 'ApiClient' });
      throw toRemoteException(error);
    }
  }
}

function decode<R>(reply: HttpReply, convert: ReplyConverter<R>): R | undefined {
  try {
    if (isWebPage(reply)) throw new TypeError('A web page came instead of an answer');
    return convert(parseReplyBody(reply));
  } catch (rootException) {
    if (rootException instanceof RemoteException) throw rootException;
    throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
  }
}
