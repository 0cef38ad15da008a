/*
 * Keeps the session in step with what the backend replies. Cookies of replies are handed to the
 * session, and a reply with the token error makes the session expire. If `expire` then reports a
 * renewal, the original request is sent again and its reply replaces the error. In all other cases
 * `onError` returns `undefined`, without a reply of its own.
 */
import { TypeNamed } from '#/core/logging/typeNamed';
import type { Session } from '#/core/session/session';
import { parseErrorJson, withoutSecrets } from './errorJson';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import type { HttpReply, HttpRequest } from './transport';

export class SessionInterceptor extends TypeNamed implements Interceptor {
  constructor(private readonly session: Session) {
    super();
  }

  onReply({ cookies }: HttpReply, { url }: HttpRequest): void {
    if (cookies.length === 0) {
      this.logInfo(`SetCookie is empty:: ${this.session.cookies.length}`);
      return;
    }
    // Cookies from other hosts must not end up in the session.
    if (!this.session.isAnyBackendUrl(url)) return;
    // Storing isn't awaited, so the reply isn't held up, and a failure is only logged.
    this.session.storeCookies(cookies).catch((error) => this.logError('Session not stored', error));
  }

  async onError(
    { request, reply }: HttpError,
    originalRequest: HttpRequest,
    send: (request: HttpRequest) => Promise<HttpReply>,
  ): Promise<HttpReply | undefined> {
    const errorJson = reply && tryParseErrorJson(reply);
    // A missing ID becomes '', which never matches. The comparison ignores case, so
    // "AUTH.TOKEN_ERROR" matches too.
    const errorId = String(errorJson?.error_message_id ?? '');
    if (!reply || !errorJson || errorId.toLowerCase() !== 'auth.token_error') return;
    const expiry = {
      errorId,
      reply: errorJson,
      cookie: request.headers.Cookie,
      requestHeaders: withoutSecrets(request.headers),
      replyHeaders: withoutSecrets(Object.fromEntries(reply.headers)),
    };
    // If `expire` fails, the `catch` logs it and yields `undefined`, which counts as not renewed,
    // so nothing is sent again.
    const isRenewed = await this.session.expire(expiry).catch((error) => {
      this.logError('Session not cleared', error);
    });
    return isRenewed ? send(originalRequest) : undefined;
  }
}

function tryParseErrorJson(reply: HttpReply) {
  try {
    return parseErrorJson(reply);
  } catch {
    // A body that can't be parsed can't name the token error, so it is treated like any other
    // failure.
    return undefined;
  }
}
