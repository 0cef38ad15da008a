import { transport } from './clients';
import { evenTimeouts } from './httpClient';
import { HttpError } from './httpError';
import type { HttpRequest } from './transport';

/** Loads a picture or an attachment. Its headers go to the address's own host only. */
export async function fetchFile(
  address: URL,
  headers: Readonly<Record<string, string>>,
  signal?: AbortSignal,
  way = transport(),
): Promise<Blob> {
  const timeouts = evenTimeouts(30_000);
  const request: HttpRequest = { method: 'GET', address, headers, timeouts, signal, asFile: true };
  const reply = await way.send(request);
  const isFound = reply.status >= 200 && reply.status < 300;
  if (!isFound || !(reply.body instanceof Blob))
    throw new HttpError('badStatus', request, { reply });
  return reply.body;
}
