import {
  decimalKind,
  type FieldKind,
  stringKind,
  throwDecodingError,
} from '#/core/records/fieldKinds';
import { anyValue, decimal, Field, isObject, list, map, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

const lenientNumberKind: FieldKind<number> = {
  ...decimalKind,
  decode: (json) => Number(String(json)) || 0,
};

const lenientStringKind: FieldKind<string> = { ...stringKind, decode: String };

/** Returns a field that must be present. Otherwise, decoding the message fails. */
function requiredField<T>({ kind, key }: Field<T>): Field<NonNullable<T>> {
  return new Field(kind, key, () => throwDecodingError(`a ${kind.name}`, null));
}

class RawDraftStyleRange extends record('RawDraftStyleRange', {
  length: requiredField(decimal('length')),
  offset: requiredField(decimal('offset')),
  style: string('style').withDefault(''),
}) {}

/** The position of an entity in the text. `key` is its key in the message's `entityMap`. */
class RawDraftEntityRange extends record('RawDraftEntityRange', {
  key: new Field<string>(lenientStringKind, 'key', () => 'null'),
  length: requiredField(decimal('length')),
  offset: requiredField(decimal('offset')),
}) {}

/** A link, a mention or an emoji. */
export class RawDraftEntityKeyStringAny extends record('RawDraftEntityKeyStringAny', {
  data: requiredField(map('data')),
  mutability: string('mutability').withDefault(''),
  type: string('type').withDefault(''),
}) {}

export class RawDraftBlock extends record('RawDraftBlock', {
  data: anyValue('data'),
  depth: new Field<number>(lenientNumberKind, 'depth', () => 0),
  entityRanges: list(RawDraftEntityRange, 'entityRanges').withDefault([]),
  inlineStyleRanges: list(RawDraftStyleRange, 'inlineStyleRanges').withDefault([]),
  key: string('key').withDefault(''),
  text: string('text').withDefault(''),
  type: string('type').withDefault(''),
}) {}

type EntityMap = Readonly<Record<string, RawDraftEntityKeyStringAny>>;

const entityMapKind: FieldKind<EntityMap> = {
  name: 'map of entities',
  decode(json) {
    if (!isObject(json)) return throwDecodingError('an object', json);
    const entities = Object.entries(json).map(([key, entity]) => {
      return [key, RawDraftEntityKeyStringAny.fromJson(entity)];
    });
    return Object.freeze(Object.fromEntries(entities));
  },
  empty: () => ({}),
};

/** The stored body of a post: its paragraphs, and the entities that they refer to. */
export class RawDraftContent extends record('RawDraftContent', {
  blocks: requiredField(list(RawDraftBlock, 'blocks')),
  entityMap: requiredField(new Field<EntityMap>(entityMapKind, 'entityMap', () => undefined)),
}) {}
