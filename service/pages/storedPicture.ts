import { type Call, serviceAddress, sessionToken } from '../call';
import { escapeText } from '../markup';

/**
 * Returns the URL of an image for a web page. It contains the session token, because the browser
 * has no session cookie.
 */
export const storedPicture = (call: Call, path: string) =>
  escapeText(`${serviceAddress(call, `media/download/${path}`)}?a_t=${sessionToken(call)}`);
