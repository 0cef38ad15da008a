import type { Handler } from './call';
import { forward } from './http/forward';
import { type Answer, ConnectionLost } from './http/listener';
import { withMovedHeaders } from './http/moved-headers';
import { Refusal } from './http/refusal';
import type { LocalCompany } from './local-company';
import { routes } from './routes';

/** Handles all requests to the backend, the website and the media store. */
export const answering = (local: LocalCompany): Answer =>
  withMovedHeaders(async (request) => {
    try {
      return await answer(local, request);
    } catch (error) {
      if (error instanceof Refusal) return error.toResponse();
      if (error instanceof ConnectionLost) throw error;
      console.error(error);
      return new Refusal(500, 'COMPANY-500', 'Something went wrong here.').toResponse();
    }
  });

async function answer(local: LocalCompany, request: Request): Promise<Response> {
  const url = new URL(request.url);
  const { backend, website } = local.settings;
  if (backend && ofDeployment.test(url.pathname)) return forward(request, backend);
  const hasPlace = !backend || url.pathname.startsWith('/public/');
  const found = hasPlace && findRoute(request.method, url.pathname);
  if (found) {
    const { handler, parts } = found;
    return handler({ request, url, parts, local, company: local.company });
  }
  return website?.(request) ?? new Response('Not found', { status: 404 });
}

/**
 * Paths that belong to the real backend when `BACKEND` is set. Of all other paths, only the public
 * pages still work then. They redirect to the vendor's website.
 */
const ofDeployment = /^\/(chef|config|justlogin-sso)\//;

/** Whether a path belongs to the backend, and not to a page or file of the app. */
export const isServiceAddress = (method: string, path: string) => Boolean(findRoute(method, path));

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
