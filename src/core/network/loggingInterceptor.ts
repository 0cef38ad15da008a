/*
 * Logs a failed request together with the backend's answer, if there is one. It only observes:
 * `onError` returns `undefined`, so the error moves on to the next interceptor or the caller.
 */
import { AppLogger } from '#/core/logging/appLogger';
import { TypeNamed } from '#/core/logging/typeNamed';
import { print } from '#/core/records/printing';
import type { Session } from '#/core/session/session';
import { parseErrorJson, withoutSecrets } from './errorJson';
import type { HttpError } from './httpError';
import type { Interceptor } from './interceptor';

export class LoggingInterceptor extends TypeNamed implements Interceptor {
  constructor(private readonly session: Session) {
    super();
  }

  onError({ request, reply }: HttpError): undefined {
    const { url } = request;
    // The URLs of other servers may contain secrets.
    const printedUrl = this.session.isBackendUrl(url) ? url.href : url.origin;
    const headers = withoutSecrets(request.headers);
    const lines = [
      '************ Request ************',
      `🌐 Request: ${request.method} ${printedUrl}`,
    ];
    // This tests the unfiltered headers, so if all of them are secret, the log shows an empty
    // object rather than no headers.
    if (Object.keys(request.headers).length > 0) {
      lines.push('🌐 Request Headers onError:', `🌐 ${AppLogger.prettyJson(headers)}`);
    }
    if (reply) {
      // A reply that isn't a JSON object, such as a web page, makes the parser throw. Catching
      // that here keeps the log of the request and the original error.
      try {
        const status = reply.status || 'unknown status code';
        lines.push(`⛔️ Json: ${status}>>>${print(parseErrorJson(reply))}`);
      } catch (error) {
        this.logError('Unreadable reply', error);
      }
    }
    this.logInfo(lines.join('\n'));
  }
}
