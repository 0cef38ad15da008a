import { escapeText } from '../markup';
import { type RequestContext, serviceUrl, sessionToken } from '../request-context';

/**
 * Returns the URL of an image for a web page. It contains the session token, because the browser
 * has no session cookie.
 */
export const storedPicture = (context: RequestContext, path: string) =>
  escapeText(`${serviceUrl(context, `media/download/${path}`)}?a_t=${sessionToken(context)}`);
