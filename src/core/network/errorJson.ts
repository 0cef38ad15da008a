import { isSecretKey } from '#/core/maskSecrets';
import { isObject } from '#/core/records/fields';
import type { HttpReply } from './transport';

/** Parses the body of an error response. Throws if it isn't a JSON object. */
export function parseErrorJson({ body }: HttpReply): Readonly<Record<string, unknown>> {
  const json = (typeof body === 'string' ? JSON.parse(body) : body) ?? {};
  if (!isObject(json)) throw new TypeError('The reply is not a JSON object');
  return json;
}

/** Returns the headers that may be logged. */
export function withoutSecrets(headers: Readonly<Record<string, string>>): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !isSecretKey(name)));
}
