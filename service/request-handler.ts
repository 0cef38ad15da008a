import { ErrorReply } from './http/error-reply';
import { forwardRequest } from './http/forward-request';
import { withHeaderAliases } from './http/header-aliases';
import { ConnectionLost, type RequestHandler } from './http/listener';
import type { LocalBackend } from './local-backend';
import type { Handler } from './request-context';
import { routes } from './routes';

/** Handles all requests to the backend, the website and the media store. */
export const createRequestHandler = (local: LocalBackend): RequestHandler =>
  withHeaderAliases(async (request) => {
    try {
      return await respond(local, request);
    } catch (error) {
      if (error instanceof ErrorReply) return error.toResponse();
      if (error instanceof ConnectionLost) throw error;
      console.error(error);
      return new ErrorReply(500, 'COMPANY-500', 'Something went wrong here.').toResponse();
    }
  });

async function respond(local: LocalBackend, request: Request): Promise<Response> {
  const url = new URL(request.url);
  const { backend, website } = local.settings;
  if (backend && deploymentPaths.test(url.pathname)) return forwardRequest(request, backend);
  const isAvailable = !backend || url.pathname.startsWith('/public/');
  const route = isAvailable && findRoute(request.method, url.pathname);
  if (route) {
    const { handler, parts } = route;
    return handler({ request, url, parts, backend: local, company: local.company });
  }
  return website?.(request) ?? new Response('Not found', { status: 404 });
}

/**
 * Paths that belong to the real backend when `BACKEND` is set. Of all other paths, only the public
 * pages still work then. They redirect to the vendor's website.
 */
const deploymentPaths = /^\/(chef|config|justlogin-sso)\//;

/** Whether a path belongs to the backend, and not to a page or file of the app. */
export const isBackendPath = (method: string, path: string) => Boolean(findRoute(method, path));

function findRoute(
  method: string,
  path: string,
): { handler: Handler; parts: readonly string[] } | undefined {
  for (const [methods, pattern, handler] of routes) {
    const match = methods.includes(method) && pattern.exec(path);
    if (match) return { handler, parts: match.slice(1) };
  }
  return undefined;
}
