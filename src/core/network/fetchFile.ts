import { transport } from './clients';
import { equalTimeouts } from './httpClient';
import { HttpError } from './httpError';
import type { HttpRequest } from './transport';

/** Loads a picture or an attachment. A redirect to another host doesn't receive the headers. */
export async function fetchFile(
  url: URL,
  headers: Readonly<Record<string, string>>,
  signal?: AbortSignal,
  httpTransport = transport(),
): Promise<Blob> {
  const timeouts = equalTimeouts(30_000);
  const request: HttpRequest = { method: 'GET', url, headers, timeouts, signal, asFile: true };
  const reply = await httpTransport.send(request);
  const isFound = reply.status >= 200 && reply.status < 300;
  if (!isFound || !(reply.body instanceof Blob))
    throw new HttpError('badStatus', request, { reply });
  return reply.body;
}
