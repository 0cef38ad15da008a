import type { HttpReply } from './transport';

export function parseReplyBody(reply: HttpReply): unknown {
  const { body } = reply;
  if (typeof body !== 'string') return body ?? undefined;
  if (body === '' || isWebPage(reply)) return undefined;
  return contentType(reply).includes('json') ? (JSON.parse(body) ?? undefined) : body;
}

/**
 * Whether the response is a web page. The backend never sends one, whatever the status. It comes
 * from something in between, such as a company proxy that requires its own sign-in.
 */
export const isWebPage = (reply: HttpReply) => contentType(reply).includes('html');

const contentType = ({ headers }: HttpReply) => headers.get('content-type') ?? '';
