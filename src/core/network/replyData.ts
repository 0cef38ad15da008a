import type { HttpReply } from './transport';

/**
 * What a reply says: the value of its JSON, a text or a file. A web page is no answer to the app,
 * whatever its status: it comes from something that stands between the app and the backend.
 */
export function dataOf({ headers, body }: HttpReply): unknown {
  if (typeof body !== 'string') return body ?? undefined;
  const type = headers.get('content-type') ?? '';
  if (body === '' || type.includes('html')) return undefined;
  return type.includes('json') ? (JSON.parse(body) ?? undefined) : body;
}
