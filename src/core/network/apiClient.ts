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
  /** What is sent as JSON, or a form. */
  readonly body?: Readonly<Record<string, unknown>> | Blob;
  /** The backend to ask instead of the one in use. */
  readonly backend?: URL;
}

/**
 * Calls the backend. Whatever goes wrong arrives as a `RemoteException`.
 * `Place` is what names the thing that is called: a path, or a whole address.
 */
export class ApiClient<Place> {
  constructor(
    private readonly http: HttpClient,
    private readonly addressOf: (place: Place, options: RequestOptions) => URL,
  ) {}

  /** Gives nothing where the reply has nothing to say. */
  async request<R>(
    place: Place,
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
        url: this.addressOf(place, options),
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
