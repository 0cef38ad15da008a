import { TypeNamed } from '#/core/logging/typeNamed';
import type { Session } from '#/core/session/session';
import { errorJson, withoutSecrets } from './errorJson';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import type { HttpReply, HttpRequest } from './transport';

/** Keeps the session that a reply brings, and notices when the backend has ended it. */
export class SessionInterceptor extends TypeNamed implements Interceptor {
  constructor(private readonly session: Session) {
    super();
  }

  onReply({ cookies }: HttpReply, { address, headers }: HttpRequest): void {
    if (cookies.length === 0) {
      this.logInfo(`SetCookie is empty:: ${this.session.cookies.length}`);
      return;
    }
    // The user may have signed out while the call was under way.
    const isOver = headers.Cookie !== undefined && this.session.cookie === undefined;
    if (!this.session.isOfService(address) || isOver) return;
    this.session.keep(cookies).catch((error) => this.logError('Session not stored', error));
  }

  async onError(
    { request, reply }: HttpError,
    asked: HttpRequest,
    send: (request: HttpRequest) => Promise<HttpReply>,
  ): Promise<HttpReply | undefined> {
    const said = reply && whatItSays(reply);
    const errorId = String(said?.error_message_id ?? '');
    if (!reply || !said || errorId.toLowerCase() !== 'auth.token_error') return;
    const expiry = {
      errorId,
      reply: said,
      cookie: request.headers.Cookie,
      requestHeaders: withoutSecrets(request.headers),
      replyHeaders: withoutSecrets(Object.fromEntries(reply.headers)),
    };
    const isRenewed = await this.session.expire(expiry).catch((error) => {
      this.logError('Session not cleared', error);
    });
    return isRenewed ? send(asked) : undefined;
  }
}

function whatItSays(reply: HttpReply) {
  try {
    return errorJson(reply);
  } catch {
    return undefined;
  }
}
