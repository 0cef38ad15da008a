import { COOKIES_HEADER, headerAliases } from '#/core/network/headerAliases';
import type { RequestHandler } from './listener';

/**
 * Wraps a request handler, so that it gets the headers that browsers forbid. The app sends them
 * under other names. Cookies in the response are renamed, too.
 */
export function withHeaderAliases(handler: RequestHandler): RequestHandler {
  return async (request) => {
    const isBrowser = request.headers.get('user-agent')?.startsWith('Mozilla/') ?? false;
    const response = await handler(restoreHeaderNames(request, isBrowser));
    const cookies = response.headers.getSetCookie();
    if (cookies.length === 0) return response;
    const headers = new Headers(response.headers);
    headers.set(COOKIES_HEADER, JSON.stringify(cookies));
    // The app stores the session in secure storage. The browser must not store it, too.
    if (isBrowser) headers.delete('set-cookie');
    return new Response(response.body, { status: response.status, headers });
  };
}

function restoreHeaderNames(request: Request, isBrowser: boolean): Request {
  const headers = new Headers(request.headers);
  if (isBrowser) headers.delete('cookie');
  for (const [own, sent] of Object.entries(headerAliases)) {
    const value = headers.get(sent);
    headers.delete(sent);
    if (value !== null) headers.set(own, value);
  }
  return new Request(request, { headers });
}
