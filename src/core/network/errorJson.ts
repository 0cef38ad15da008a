/*
 * Prepares failed exchanges for error handling and logs, by reading reply bodies as objects and
 * filtering headers.
 */
import { isSecretKey } from '#/core/maskSecrets';
import { isObject } from '#/core/records/fields';
import type { HttpReply } from './transport';

/** Throws if the response isn't a JSON object. */
export function parseErrorJson({ body }: HttpReply): Readonly<Record<string, unknown>> {
  // `null` or a missing body becomes `{}`, but an empty string makes `JSON.parse` throw.
  const json = (typeof body === 'string' ? JSON.parse(body) : body) ?? {};
  if (!isObject(json)) throw new TypeError('The reply is not a JSON object');
  return json;
}

export function withoutSecrets(headers: Readonly<Record<string, string>>): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !isSecretKey(name)));
}
