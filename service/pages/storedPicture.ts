import { type Call, serviceAddress, sessionToken } from '../call';
import { escapeText } from '../markup';

/** A picture of the media store on a page: a browser sends no cookie along, only the address. */
export const storedPicture = (call: Call, path: string) =>
  escapeText(`${serviceAddress(call, `media/download/${path}`)}?a_t=${sessionToken(call)}`);
