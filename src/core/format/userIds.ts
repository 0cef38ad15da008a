import { fromBase64 } from '#/platform/base64';

/** Ids of people travel as decimal text or as Base64 of it; this gives the decimal text. */
export function decodeUserId(id: string): string {
  if (/^\d*$/.test(id)) return id;
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(fromBase64(id));
  } catch {
    return id;
  }
}

/** The form in which searches want the ids of people. */
export const encodeUserId = (id: number): string => btoa(String(id));
