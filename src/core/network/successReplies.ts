import { listKind, nestedKind, type RecordType } from '#/core/records/fieldKinds';
import { integer, isObject, list, nested } from '#/core/records/fields';
import { record } from '#/core/records/record';

class PageInfo extends record('PageInfo', { next: integer('next') }) {}
class Meta extends record('Meta', { pageInfo: nested(PageInfo, 'pagy_info') }) {}

/**
 * Parses the JSON of a successful response. Returns `undefined` if it has another structure, and
 * throws if any value has the wrong type.
 */
export type ReplyConverter<R> = (json: unknown) => R | undefined;

/** Parses a response that consists of the record itself. */
export function jsonObject<T>(item: RecordType<T>): ReplyConverter<T> {
  return (json) => (isObject(json) ? (item.fromJson(json) as T) : undefined);
}

/** Parses a response with the record in "data". "meta" may contain the number of the next page. */
export function dataJsonObject<T>(item: RecordType<T>) {
  const fields = { data: nested(item, 'data'), meta: nested(Meta, 'meta') };
  return jsonObject(record('DataObjectResponse', fields));
}

// Response formats of the backend that the app doesn't use yet.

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
