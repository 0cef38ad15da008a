/*
 * Adds the app's default headers to a request and returns a copy, so the request passed in stays
 * unchanged. The path decides between the public and the private variant, and the session decides
 * whether a cookie is added.
 */
import type { AppPreferences } from '#/core/preferences/appPreferences';
import type { Session } from '#/core/session/session';
import { isPublicPath } from './backendUrl';
import type { Interceptor } from './interceptor';
import type { HttpRequest } from './transport';

interface AppVersion {
  readonly version: string;
  readonly buildNumber: string;
}

export class HeaderInterceptor implements Interceptor {
  constructor(
    private readonly session: Session,
    private readonly preferences: AppPreferences,
    private readonly appVersion: () => AppVersion,
  ) {}

  onRequest(request: HttpRequest): HttpRequest {
    const { url, body, headers } = request;
    const isPublic = isPublicPath(url.pathname);
    const { version, buildNumber } = this.appVersion();
    const cookie = this.session.isBackendUrl(url) && this.session.cookie;
    // The caller's headers are spread last, so they replace a default that has the same spelling.
    // A condition that is false spreads to nothing, so the header is left out instead of being
    // sent empty.
    return {
      ...request,
      headers: {
        'Content-Type': body instanceof Blob ? body.type : 'application/json',
        'User-Agent': 'android',
        app_version: version,
        Version: buildNumber,
        lng: this.preferences.get('server_languageCode'),
        pltfm: isPublic ? '1' : '2',
        ...(isPublic && { origin: `${url.origin}/` }),
        ...(cookie && { Cookie: cookie }),
        ...headers,
      },
    };
  }
}
