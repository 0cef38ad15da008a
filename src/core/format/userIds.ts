import { fromBase64 } from '#/platform/base64';

/** Returns a user's id as a decimal number. The backend sends it either like this or in Base64. */
export function decodeUserId(id: string): string {
  if (/^\d*$/.test(id)) return id;
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(fromBase64(id));
  } catch {
    return id;
  }
}

/** Encodes a user's id for search requests, which expect Base64. */
export const encodeUserId = (id: number): string => btoa(String(id));
