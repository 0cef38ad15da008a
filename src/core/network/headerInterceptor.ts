import { joinAddress } from '#/core/addresses/address';
import { AppEnvironment } from '#/core/config/environment';
import type { AppPreferences } from '#/core/preferences/appPreferences';
import type { Session } from '#/core/session/session';
import type { Interceptor } from './interceptor';
import type { HttpRequest } from './transport';

const publicPaths = ['/api/public/validateUserIdentity', '/api/public/validatePassword'];

interface AppVersion {
  readonly version: string;
  readonly buildNumber: string;
}

/** Sends a request to the user's backend, with all that it wants to know about the app. */
export class HeaderInterceptor implements Interceptor {
  constructor(
    private readonly session: Session,
    private readonly preferences: AppPreferences,
    private readonly appVersion: () => AppVersion,
  ) {}

  onRequest(request: HttpRequest): HttpRequest {
    // Before the sign-in nobody knows which backend is the user's.
    const isPublic = publicPaths.some((path) => request.address.includes(path));
    const base = isPublic
      ? AppEnvironment.webAppBaseUrl()
      : (request.backend ?? this.session.baseUrl);
    const address = backendAddress(base, request.address);
    const { version, buildNumber } = this.appVersion();
    const cookie = this.session.isOwn(address) && this.session.cookie;
    return {
      ...request,
      address,
      headers: {
        'Content-Type': request.body instanceof Blob ? request.body.type : 'application/json',
        'User-Agent': 'android',
        app_version: version,
        Version: buildNumber,
        lng: this.preferences.get('server_languageCode'),
        pltfm: isPublic ? '1' : '2',
        ...(isPublic && { origin: base.replace(/chef\/$/, '') }),
        ...(cookie && { Cookie: cookie }),
        ...request.headers,
      },
    };
  }
}

/** The backend answers below "/chef", which stands in the address once, whoever brings it. */
function backendAddress(base: string, path: string): string {
  const below = path.replace(/^\/chef(?=\/)/, '');
  const hasPrefix = new URL(base).pathname.startsWith('/chef');
  return joinAddress(base, hasPrefix ? below : `/chef${below}`);
}
