import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';
import type { HttpClient } from './httpClient';
import { toRemoteException } from './remoteExceptionMapper';
import { dataOf } from './replyData';
import type { ReplyConverter } from './successReplies';
import type { HttpReply, HttpRequest } from './transport';

export interface RequestOptions
  extends Pick<HttpRequest, 'mayRepeat' | 'backend' | 'signal'>,
    Partial<Pick<HttpRequest, 'headers'>> {
  /** What is sent as JSON, or a form. */
  readonly body?: Readonly<Record<string, unknown>> | Blob;
}

/** Calls the backend. Whatever goes wrong arrives as a `RemoteException`. */
export class ApiClient {
  constructor(private readonly http: HttpClient) {}

  /** Gives nothing where the reply has nothing to say. */
  async request<R>(
    path: string,
    convert: ReplyConverter<R>,
    { body, ...options }: RequestOptions = {},
  ): Promise<R | undefined> {
    try {
      const reply = await this.http.send({
        ...options,
        method: 'POST',
        address: body instanceof Blob ? path : graphPath(path, body),
        body: body instanceof Blob ? body : body && JSON.stringify(body),
      });
      return decode(reply, convert);
    } catch (error) {
      AppLogger.error(`Error:: ${print(error)}`, { name: 'ApiClient' });
      throw toRemoteException(error);
    }
  }
}

/** The backend wants to read in the path which operation a body asks for. */
function graphPath(path: string, body: Readonly<Record<string, unknown>> = {}): string {
  if (!path.startsWith('/api/graph') || body.query === undefined) return path;
  return `${path.replace(/\/$/, '')}/${body.tag}/query/${body.query}`;
}

function decode<R>(reply: HttpReply, convert: ReplyConverter<R>): R | undefined {
  try {
    return convert(dataOf(reply));
  } catch (rootException) {
    if (rootException instanceof RemoteException) throw rootException;
    throw new RemoteException(RemoteExceptionKind.decodeError, { rootException });
  }
}
