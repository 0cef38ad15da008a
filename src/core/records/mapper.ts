import type { Field } from './fields';
import { DecodingError, type RecordType } from './kinds';
import type { Fields } from './record';

type Instance = Record<string, unknown>;
// biome-ignore lint/suspicious/noExplicitAny: the registry holds mappers between all records
type AnyMapper = Mapper<any, any>;

export interface Mapper<R, E> {
  (reply: R | null | undefined): E;
  /** Maps each element in order; an absent list gives an empty one. */
  list(replies: readonly (R | null)[] | null | undefined): readonly E[];
  readonly reply: RecordType<R>;
  readonly entity: RecordType<E>;
}

/**
 * What a mapper does differently: the reply's field under another name, or a value made from the
 * reply. Reply records are mapped on the way where the entity holds a record of its own.
 */
type Exceptions<R, E> = {
  readonly [K in keyof E]?: (keyof R & string) | ((reply: R) => E[K] | object | null | undefined);
};

interface Options {
  /** An absent reply is a failure instead of an entity made of defaults. */
  readonly needsReply?: boolean;
}

const declared = new Map<RecordType<unknown>, Map<RecordType<unknown>, AnyMapper>>();

/**
 * Declares how a reply record becomes one of the app's own records: fields of equal names map themselves,
 * an absent value takes the default of the entity's field, and only what differs is written down. It stands
 * in the file of its entity, so that it is declared wherever the entity is nested.
 */
export function mapper<R, E>(
  reply: RecordType<R>,
  entity: RecordType<E>,
  exceptions: Exceptions<R, E> = {},
  { needsReply = false }: Options = {},
): Mapper<R, E> {
  let steps: Step[] | undefined;
  let empty: R | undefined;

  function map(given: R | null | undefined): E {
    if (needsReply && !given) throw new DecodingError(`No ${reply.printedName} to map`);
    steps ??= planSteps(reply, entity, exceptions as Exceptions<Instance, Instance>);
    empty ??= new reply();
    const source = (given ?? empty) as Instance;
    const values: Instance = {};
    for (const { name, read, convert } of steps) values[name] = convert(read(source));
    return new entity(values);
  }

  const made = Object.assign(map, {
    list: (replies: readonly (R | null)[] | null | undefined) => (replies ?? []).map(map),
    reply,
    entity,
  });
  const byEntity = declared.get(reply) ?? new Map<RecordType<unknown>, AnyMapper>();
  declared.set(reply, byEntity.set(entity, made));
  return made;
}

/** For a field that keeps its default, whatever the reply says. */
export const leftOut = () => undefined;

interface Step {
  readonly name: string;
  readonly read: (reply: Instance) => unknown;
  readonly convert: (value: unknown) => unknown;
}

function planSteps(
  reply: RecordType<unknown>,
  entity: RecordType<unknown>,
  exceptions: Exceptions<Instance, Instance>,
): Step[] {
  const sources = fieldsOf(reply);
  return Object.entries(fieldsOf(entity)).map(([name, target]) => {
    const exception = exceptions[name] ?? name;
    if (typeof exception === 'function') {
      return { name, read: exception, convert: converterFor(target) };
    }
    const source = sources[exception];
    if (!source || !fits(source, target)) {
      const found = source ? `${source.kind.name} ${exception}` : `no ${exception}`;
      throw new TypeError(`${entity.printedName}.${name}: ${reply.printedName} has ${found}`);
    }
    return { name, read: (reply) => reply[exception], convert: converterFor(target, source) };
  });
}

/** Whether a field may map itself: both sides hold values of one kind. */
function fits(source: Field<unknown>, target: Field<unknown>): boolean {
  if (target.kind.name === 'anything') return true;
  if (source.kind.many !== target.kind.many) return false;
  if (source.kind.nested || target.kind.nested) return !source.kind.nested === !target.kind.nested;
  return source.kind.name === target.kind.name;
}

function converterFor(target: Field<unknown>, source?: Field<unknown>): Step['convert'] {
  const type = target.kind.nested;
  if (!type) return (value) => value;
  if (target.kind.many) {
    return (value) =>
      Array.isArray(value) ? value.map((item) => convertRecord(item, type)) : value;
  }
  // An absent record still goes through its mapper, whose exceptions may know better defaults.
  const reply = source?.kind.nested;
  if (!reply || target.absent() === undefined) return (value) => convertRecord(value, type);
  return (value) => (value ? convertRecord(value, type) : mapperBetween(reply, type)(undefined));
}

function convertRecord(value: unknown, type: RecordType<unknown>): unknown {
  if (value === null || value === undefined || value instanceof type) return value;
  return mapperBetween((value as object).constructor as RecordType<unknown>, type)(value);
}

function mapperBetween(reply: RecordType<unknown>, entity: RecordType<unknown>): AnyMapper {
  return declared.get(reply)?.get(entity) ?? mapper(reply, entity);
}

function fieldsOf(type: RecordType<unknown>): Fields {
  return (type as RecordType<unknown> & { fields: Fields }).fields;
}
