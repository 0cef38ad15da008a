import type { HttpReply } from './transport';

/** What a reply says: the value of its JSON, a text or a file. */
export function parseReplyBody(reply: HttpReply): unknown {
  const { body } = reply;
  if (typeof body !== 'string') return body ?? undefined;
  if (body === '' || isWebPage(reply)) return undefined;
  return contentType(reply).includes('json') ? (JSON.parse(body) ?? undefined) : body;
}

/**
 * A web page is no answer to the app, whatever its status: it comes from something that stands between
 * the app and the backend, such as a company's proxy that wants its own sign-in.
 */
export const isWebPage = (reply: HttpReply) => contentType(reply).includes('html');

const contentType = ({ headers }: HttpReply) => headers.get('content-type') ?? '';
