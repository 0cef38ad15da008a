import { AppEnvironment } from '#/core/config/environment';
import { joinUrl } from '#/core/urls/url';
import type { RequestOptions } from './apiClient';

const publicPaths = ['/api/public/validateUserIdentity', '/api/public/validatePassword'];

/**
 * Whether the path is requested before the sign-in, when the user's own backend isn't known yet.
 */
export const isPublicPath = (path: string) =>
  publicPaths.some((publicPath) => path.includes(publicPath));

/**
 * Returns the full URL of a path. It contains "/chef" once, whether or not the path or the
 * backend's URL already has it.
 */
export function backendUrl(path: string, backend: URL, body?: RequestOptions['body']): URL {
  const base = isPublicPath(path) ? new URL(AppEnvironment.webAppBaseUrl()) : backend;
  return joinUrl(base, `/chef${graphPath(path, body).replace(/^\/chef(?=\/)/, '')}`);
}

/** The backend expects the name of the operation in the path, too. */
function graphPath(path: string, body: RequestOptions['body']): string {
  if (!path.startsWith('/api/graph') || !body || !('query' in body)) return path;
  return `${path.replace(/\/$/, '')}/${body.tag}/query/${body.query}`;
}
