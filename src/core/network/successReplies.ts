import { listKind, nestedKind, type RecordType } from '#/core/records/fieldKinds';
import { integer, isObject, list, nested } from '#/core/records/fields';
import { record } from '#/core/records/record';

class PageInfo extends record('PageInfo', { next: integer('next') }) {}
class Meta extends record('Meta', { pageInfo: nested(PageInfo, 'pagy_info') }) {}

/**
 * Reads the JSON of a successful reply. A reply of another shape has nothing to say; a value of the
 * wrong kind inside the right shape throws, and with it fails the whole reply.
 */
export type ReplyConverter<R> = (json: unknown) => R | undefined;

/** The whole reply is the record. */
export function jsonObject<T>(item: RecordType<T>): ReplyConverter<T> {
  return (json) => (isObject(json) ? (item.fromJson(json) as T) : undefined);
}

/** The record is the reply's "data"; beside it may stand where a list goes on. */
export function dataJsonObject<T>(item: RecordType<T>) {
  const fields = { data: nested(item, 'data'), meta: nested(Meta, 'meta') };
  return jsonObject(record('DataObjectResponse', fields));
}

// The service has replies of these forms too; no operation of the app has asked for one yet.

export function jsonArray<T>(item: RecordType<T>): ReplyConverter<readonly T[]> {
  const items = listKind(nestedKind(item));
  return (json) => (Array.isArray(json) ? items.decode(json) : undefined);
}

export function dataJsonArray<T>(item: RecordType<T>) {
  const fields = { data: list(item, 'data'), meta: nested(Meta, 'meta') };
  return jsonObject(record('DataArrayResponse', fields));
}

export function recordsPage<T>(item: RecordType<T>) {
  const fields = {
    records: list(item, 'records'),
    page: integer('page'),
    offset: integer('offset'),
    total: integer('total'),
    next: integer('next'),
    prev: integer('prev'),
  };
  return jsonObject(record('RecordsPageResponse', fields));
}

export function resultsJsonArray<T>(item: RecordType<T>) {
  return jsonObject(record('ResultsResponse', { results: list(item, 'results') }));
}

export function parsePlainValue<T>(isItem: (value: unknown) => value is T): ReplyConverter<T> {
  return (json) => (isItem(json) ? json : undefined);
}
