import { DecodingError, type RecordType } from './fieldKinds';
import type { Field } from './fields';
import type { Fields } from './record';

type Instance = Record<string, unknown>;
// biome-ignore lint/suspicious/noExplicitAny: the map contains the mappers of all records
type AnyMapper = Mapper<any, any>;

export interface Mapper<R, E> {
  (reply: R | null | undefined): E;
  list(replies: readonly (R | null)[] | null | undefined): readonly E[];
  readonly reply: RecordType<R>;
  readonly entity: RecordType<E>;
}

/**
 * Fields that aren't copied from the response's field of the same name. The value is the name of
 * another field, or a function that returns the value. If it returns a response record, that is
 * mapped, too.
 */
type Exceptions<R, E> = {
  readonly [K in keyof E]?: (keyof R & string) | ((reply: R) => E[K] | object | null | undefined);
};

interface MapperOptions {
  /**
   * Whether to throw if the response is missing. By default, the result is an entity with defaults.
   */
  readonly isReplyRequired?: boolean;
}

const mappers = new Map<RecordType<unknown>, Map<RecordType<unknown>, AnyMapper>>();

/**
 * Declares how to convert a response record into one of the app's own records. Fields with equal
 * names are copied, and missing values are replaced by the defaults of the entity. Only the
 * exceptions must be declared. A mapper belongs in the file of its entity, so that it is always
 * loaded with it.
 */
export function mapper<R, E>(
  reply: RecordType<R>,
  entity: RecordType<E>,
  exceptions: Exceptions<R, E> = {},
  { isReplyRequired = false }: MapperOptions = {},
): Mapper<R, E> {
  let steps: MappingStep[] | undefined;
  let empty: R | undefined;

  function map(response: R | null | undefined): E {
    if (isReplyRequired && !response) throw new DecodingError(`No ${reply.printedName} to map`);
    steps ??= planMapping(reply, entity, exceptions as Exceptions<Instance, Instance>);
    empty ??= new reply();
    const source = (response ?? empty) as Instance;
    const values: Instance = {};
    for (const { name, read, convert } of steps) values[name] = convert(read(source));
    return new entity(values);
  }

  const newMapper = Object.assign(map, {
    list: (replies: readonly (R | null)[] | null | undefined) => (replies ?? []).map(map),
    reply,
    entity,
  });
  const byEntity = mappers.get(reply) ?? new Map<RecordType<unknown>, AnyMapper>();
  mappers.set(reply, byEntity.set(entity, newMapper));
  return newMapper;
}

/** An exception for a field that always has its default, whatever the response contains. */
export const keepDefault = () => undefined;

interface MappingStep {
  readonly name: string;
  readonly read: (reply: Instance) => unknown;
  readonly convert: (value: unknown) => unknown;
}

function planMapping(
  reply: RecordType<unknown>,
  entity: RecordType<unknown>,
  exceptions: Exceptions<Instance, Instance>,
): MappingStep[] {
  const sources = fieldsOf(reply);
  return Object.entries(fieldsOf(entity)).map(([name, target]) => {
    const exception = exceptions[name] ?? name;
    if (typeof exception === 'function') {
      return { name, read: exception, convert: converterFor(target) };
    }
    const source = sources[exception];
    if (!source || !isCompatible(source, target)) {
      const actualSource = source ? `${source.kind.name} ${exception}` : `no ${exception}`;
      throw new TypeError(
        `${entity.printedName}.${name}: ${reply.printedName} has ${actualSource}`,
      );
    }
    return { name, read: (reply) => reply[exception], convert: converterFor(target, source) };
  });
}

function isCompatible(source: Field<unknown>, target: Field<unknown>): boolean {
  if (target.kind.name === 'anything') return true;
  if (source.kind.isList !== target.kind.isList) return false;
  if (source.kind.nested || target.kind.nested) return !source.kind.nested === !target.kind.nested;
  return source.kind.name === target.kind.name;
}

function converterFor(target: Field<unknown>, source?: Field<unknown>): MappingStep['convert'] {
  const type = target.kind.nested;
  if (!type) return (value) => value;
  if (target.kind.isList) {
    return (value) =>
      Array.isArray(value) ? value.map((item) => convertRecord(item, type)) : value;
  }
  // Call the mapper even if the record is missing, because its exceptions may return other
  // defaults.
  const reply = source?.kind.nested;
  if (!reply || target.getDefault() === undefined) return (value) => convertRecord(value, type);
  return (value) => (value ? convertRecord(value, type) : mapperBetween(reply, type)(undefined));
}

function convertRecord(value: unknown, type: RecordType<unknown>): unknown {
  if (value === null || value === undefined || value instanceof type) return value;
  return mapperBetween((value as object).constructor as RecordType<unknown>, type)(value);
}

function mapperBetween(reply: RecordType<unknown>, entity: RecordType<unknown>): AnyMapper {
  return mappers.get(reply)?.get(entity) ?? mapper(reply, entity);
}

function fieldsOf(type: RecordType<unknown>): Fields {
  return (type as RecordType<unknown> & { fields: Fields }).fields;
}
