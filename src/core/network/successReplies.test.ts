/*
 * Runs every converter of successful replies against small JSON samples. Three tables cover the
 * possible outcomes: a parsed value, `undefined` for another outer structure, and a
 * `DecodingError` for a wrong value inside the right structure. Each row names a converter by its
 * key in `read`, so one test body serves all of them.
 */
import { describe, expect, it } from 'vitest';
import { DecodingError } from '#/core/records/fieldKinds';
import { integer } from '#/core/records/fields';
import { record } from '#/core/records/record';
import * as replies from './successReplies';

class Item extends record('Item', { id: integer('id') }) {}
const item = new Item({ id: 1 });
const json = { id: 1 };
const isNumber = (value: unknown) => typeof value === 'number';

/**
 * The keys are the names in the tables. A new converter needs an entry here before a row can use
 * it.
 */
const read = {
  jsonObject: replies.jsonObject(Item),
  jsonArray: replies.jsonArray(Item),
  dataJsonObject: replies.dataJsonObject(Item),
  dataJsonArray: replies.dataJsonArray(Item),
  recordsPage: replies.recordsPage(Item),
  resultsJsonArray: replies.resultsJsonArray(Item),
  plainValue: replies.parsePlainValue(isNumber),
};
type Shape = keyof typeof read;

describe('a successful response', () => {
  // `null` and missing fields both come out as `undefined`. The key `pagy_info` of the JSON
  // becomes `pageInfo`.
  it.each<[Shape, unknown, unknown]>([
    ['jsonObject', json, item],
    ['jsonArray', [json], [item]],
    ['dataJsonObject', { data: json, meta: {} }, { data: item, meta: { pageInfo: undefined } }],
    ['dataJsonObject', { data: null }, { data: undefined, meta: undefined }],
    [
      'dataJsonArray',
      { data: [json], meta: { pagy_info: { next: 3 } } },
      { data: [item], meta: { pageInfo: { next: 3 } } },
    ],
    ['recordsPage', { records: null, total: 40 }, { records: undefined, total: 40 }],
    ['resultsJsonArray', { results: [json] }, { results: [item] }],
    ['plainValue', 5, 5],
  ])('of the type %s is parsed from %j', (shape, input, expected) => {
    // `toMatchObject` ignores properties that a row leaves out, such as `page` and `offset` of
    // `recordsPage`.
    expect(read[shape](input)).toMatchObject(expected as object);
  });

  // Only the outermost value is wrong here: a list instead of a map, a map instead of a list, or a
  // text.
  it.each<[Shape, unknown]>([
    ['jsonObject', [json]],
    ['jsonArray', json],
    ['dataJsonObject', 'text'],
    ['recordsPage', undefined],
    ['plainValue', 'text'],
  ])('with another structure than %s is ignored: %j', (shape, input) => {
    expect(read[shape](input)).toBeUndefined();
  });

  // The outer structure fits, but something inside has the wrong type. One bad entry, as in
  // `[json, 'text']`, rejects the whole list, and '3' isn't accepted as an integer.
  it.each<[Shape, unknown]>([
    ['jsonObject', { id: '1' }],
    ['jsonArray', [json, 'text']],
    ['dataJsonObject', { data: json, meta: [] }],
    ['dataJsonObject', { data: json, meta: { pagy_info: { next: '3' } } }],
    ['dataJsonArray', { data: 5 }],
    ['recordsPage', { page: '1' }],
  ])('of the type %s is rejected if one value is invalid: %j', (shape, input) => {
    // The call is wrapped in a function so that `toThrow` can catch its error.
    expect(() => read[shape](input)).toThrow(DecodingError);
  });
});
