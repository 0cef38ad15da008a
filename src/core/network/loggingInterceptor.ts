import { AppLogger } from '#/core/logging/appLogger';
import { TypeNamed } from '#/core/logging/typeNamed';
import { isObject } from '#/core/records/fields';
import { print } from '#/core/records/printing';
import { isSecretKey } from '#/core/secrets';
import { isKnownBackend } from '#/core/session/ownAddresses';
import type { Session } from '#/core/session/session';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import type { HttpReply, HttpRequest } from './transport';

/** Keeps the session that a reply brings, logs failed requests, and notices when the session is over. */
export class LoggingInterceptor extends TypeNamed implements Interceptor {
  constructor(private readonly session: Session) {
    super();
  }

  onReply({ cookies }: HttpReply, { address, headers }: HttpRequest): void {
    if (cookies.length === 0) {
      this.logInfo(`SetCookie is empty:: ${this.session.cookies.length}`);
      return;
    }
    const isTrusted = this.session.isOwn(address) || isKnownBackend(address);
    // The user may have signed out while the call was under way.
    const isOver = headers.Cookie !== undefined && this.session.cookie === undefined;
    if (!isTrusted || isOver) return;
    this.session.keep(cookies).catch((error) => this.logError('Session not stored', error));
  }

  onError({ request, reply }: HttpError): undefined {
    const { address } = request;
    // That of a stranger may itself be a secret.
    const printed = this.session.isOwn(address) ? address.href : address.origin;
    const headers = withoutSecrets(request.headers);
    const lines = ['************ Request ************', `🌐 Request: ${request.method} ${printed}`];
    if (Object.keys(request.headers).length > 0) {
      lines.push('🌐 Request Headers onError:', `🌐 ${AppLogger.prettyJson(headers)}`);
    }
    if (reply) {
      try {
        const json = readObject(reply.body);
        lines.push(`⛔️ Json: ${reply.status || 'unknown status code'}>>>${print(json)}`);
        this.#endSession(json, request, reply);
      } catch (error) {
        this.logError('Unreadable reply', error);
      }
    }
    this.logInfo(lines.join('\n'));
  }

  #endSession(json: Record<string, unknown>, request: HttpRequest, reply: HttpReply): void {
    const errorId = String(json.error_message_id ?? '');
    if (errorId.toLowerCase() !== 'auth.token_error') return;
    this.session
      .expire({
        errorId,
        reply: json,
        cookie: request.headers.Cookie,
        requestHeaders: withoutSecrets(request.headers),
        replyHeaders: withoutSecrets(Object.fromEntries(reply.headers)),
      })
      .catch((error) => this.logError('Session not cleared', error));
  }
}

function withoutSecrets(headers: Readonly<Record<string, string>>): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !isSecretKey(name)));
}

function readObject(body: unknown): Record<string, unknown> {
  const json = (typeof body === 'string' ? JSON.parse(body) : body) ?? {};
  if (!isObject(json)) throw new TypeError('The reply is not a JSON object');
  return json;
}
