import { anything, Field, isObject, list, map, real, text } from '#/core/records/fields';
import { type Kind, realKind, refuse, textKind } from '#/core/records/kinds';
import { record } from '#/core/records/record';

const numberOfAnyKind: Kind<number> = {
  ...realKind,
  decode: (json) => Number(String(json)) || 0,
};

const textOfAnyKind: Kind<string> = { ...textKind, decode: String };

/** Without this member the body cannot be read. */
function required<T>({ kind, key }: Field<T>): Field<NonNullable<T>> {
  return new Field(kind, key, () => refuse(`a ${kind.name}`, null));
}

class RawDraftStyleRange extends record('RawDraftStyleRange', {
  length: required(real('length')),
  offset: required(real('offset')),
  style: text('style').or(''),
}) {}

/** Its `key` names an entity of the content's `entityMap`. */
class RawDraftEntityRange extends record('RawDraftEntityRange', {
  key: new Field<string>(textOfAnyKind, 'key', () => 'null'),
  length: required(real('length')),
  offset: required(real('offset')),
}) {}

/** A link, a mention or an emoji. */
export class RawDraftEntityKeyStringAny extends record('RawDraftEntityKeyStringAny', {
  data: required(map('data')),
  mutability: text('mutability').or(''),
  type: text('type').or(''),
}) {}

/** One paragraph. */
export class RawDraftBlock extends record('RawDraftBlock', {
  data: anything('data'),
  depth: new Field<number>(numberOfAnyKind, 'depth', () => 0),
  entityRanges: list(RawDraftEntityRange, 'entityRanges').or([]),
  inlineStyleRanges: list(RawDraftStyleRange, 'inlineStyleRanges').or([]),
  key: text('key').or(''),
  text: text('text').or(''),
  type: text('type').or(''),
}) {}

type EntityMap = Readonly<Record<string, RawDraftEntityKeyStringAny>>;

const entityMapKind: Kind<EntityMap> = {
  name: 'map of entities',
  decode(json) {
    if (!isObject(json)) return refuse('an object', json);
    const entities = Object.entries(json).map(([key, entity]) => {
      return [key, RawDraftEntityKeyStringAny.fromJson(entity)];
    });
    return Object.freeze(Object.fromEntries(entities));
  },
  empty: () => ({}),
};

/** The body of a post as the service keeps it: paragraphs, and the entities their ranges name. */
export class RawDraftContent extends record('RawDraftContent', {
  blocks: required(list(RawDraftBlock, 'blocks')),
  entityMap: required(new Field<EntityMap>(entityMapKind, 'entityMap', () => undefined)),
}) {}
