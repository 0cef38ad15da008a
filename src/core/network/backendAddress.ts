import { joinAddress } from '#/core/addresses/address';
import { AppEnvironment } from '#/core/config/environment';
import type { RequestOptions } from './apiClient';

const publicPaths = ['/api/public/validateUserIdentity', '/api/public/validatePassword'];

/** Asked before the sign-in, when nobody knows which backend is the user's. */
export const isPublicPath = (path: string) => publicPaths.some((each) => path.includes(each));

/** Where a path leads. The backend answers below "/chef", which stands there once, whoever brings it. */
export function backendAddress(path: string, backend: URL, body?: RequestOptions['body']): URL {
  const base = isPublicPath(path) ? new URL(AppEnvironment.webAppBaseUrl()) : backend;
  return joinAddress(base, `/chef${graphPath(path, body).replace(/^\/chef(?=\/)/, '')}`);
}

/** The backend wants to read in the path which operation a body asks for. */
function graphPath(path: string, body: RequestOptions['body']): string {
  if (!path.startsWith('/api/graph') || !body || !('query' in body)) return path;
  return `${path.replace(/\/$/, '')}/${body.tag}/query/${body.query}`;
}
