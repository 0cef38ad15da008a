/*
 * Tests the reply types and mappers of the features together, without naming each of them. The
 * modules are collected by path, and a sample response is generated from the field declarations of
 * a type, so a new reply type or mapper in a matching file is tested without a change here. The
 * generated responses go through decoding, encoding and mapping, and the resulting records are
 * checked field by field. Tables and tests with explicit values then cover what generated data
 * can't show, such as values of a wrong type and the conversion of a post back to a response.
 */
import { describe, expect, test } from 'vitest';
import { equals } from '#/core/records/equality';
import type { AnyFieldKind, RecordType } from '#/core/records/fieldKinds';
import type { Field } from '#/core/records/fields';
import type { Mapper } from '#/core/records/mapper';
import { toCommentResponseEntity } from './comments/records';
import { toLastCommentInfo, toPostDetailsEntity } from './feed/records';
import { PostDetail } from './feed/replies';
import { toPostDetail } from './feed/toPostReply';
import { toGroupDetailsEntity, toGroupListEntityFromMenu } from './groups/records';
import {
  toOverAllUserModel,
  toOverAllUserModelFromCurrentMonthWinner,
} from './leaderboard/records';
import {
  toEmployeeDirectoryDetailEntity,
  toSuperAdminEmployeeDomain,
  toUserDetailsDataModel,
} from './people/records';
import { toPollEntity } from './polls/records';
import { PollDetails, PollDetailsAnswer } from './polls/replies';

/**
 * Adds the field declarations to the record type, because the tests go through them to build
 * samples and check records.
 */
type Type = RecordType<object> & { readonly fields: Readonly<Record<string, Field<unknown>>> };
type Module = Record<string, unknown>;

/**
 * With `eager`, the modules are loaded at once and not as functions that return promises. The
 * exports must be known while the file runs, as `test.each` below needs its table then.
 */
const replyModules = import.meta.glob<Module>(['./*/replies.ts', './profile/options.ts'], {
  eager: true,
});
const entityModules = import.meta.glob<Module>(
  ['./*/records.ts', './profile/catalogues.ts', './feed/toPostReply.ts'],
  { eager: true },
);
/**
 * Flattens the modules to pairs of export name and value. The file path is dropped, so failures
 * are reported by export name.
 */
const exportsOf = (modules: Record<string, Module>) =>
  Object.values(modules).flatMap(Object.entries);

/**
 * The cast isn't checked, so the matched modules may export only record types. A plain constant
 * would reach `fullReply` without `fields` and make it throw.
 */
const replies = exportsOf(replyModules) as [string, Type][];
/**
 * Record modules export classes as well as mappers, and both are functions. The `entity` property
 * tells them apart. The `typeof` check has to come first, since `in` throws for a primitive value.
 */
const mappers = exportsOf(entityModules).filter(
  ([, value]) => typeof value === 'function' && 'entity' in value,
) as [string, Mapper<object, object>][];

/**
 * The keys are names of field kinds. The text is '12' so that mappers that turn text into a number
 * get a valid one. A kind without an entry here gets `undefined`, which JSON leaves out of an
 * object.
 */
const samples: Readonly<Record<string, unknown>> = {
  text: '12',
  integer: 3,
  real: 2.5,
  truth: true,
  dateTime: '2024-02-29T10:20:30.000Z',
  day: '2024-02-29T05:00:00.000Z',
  anything: { any: ['value', 1] },
};

/** Returns a response for a record, with all fields filled. */
function fullReply(type: Type): Module {
  // Uses the JSON key and falls back to the property name. Lists get two items: `postDetails:
  // list(PostDetail, 'data')` becomes a member `data` with two complete posts.
  const members = Object.entries(type.fields).map(([name, { key, kind }]) => {
    return [key ?? name, kind.isList ? [sampleOf(kind), sampleOf(kind)] : sampleOf(kind)];
  });
  return Object.fromEntries(members);
}

/**
 * Calls `fullReply` for a nested record, which calls this function for its fields, so a type that
 * contains itself would never end. For a list of plain values the prefix is removed: 'list of
 * integer' becomes 'integer', and the sample is 3.
 */
function sampleOf({ name, nested }: AnyFieldKind): unknown {
  return nested ? fullReply(nested as Type) : samples[name.replace('list of ', '')];
}

/**
 * Gives the form in which a value would be sent. Members that are `undefined` disappear on the
 * way.
 */
const jsonRoundTrip = (value: unknown) => JSON.parse(JSON.stringify(value));

test('encoding a response returns the original JSON', () => {
  // Without this check, a path pattern that matches nothing would let the loop below pass without
  // testing anything.
  expect(replies).not.toHaveLength(0);
  for (const [name, type] of replies) {
    const sentReply = fullReply(type);
    const reply = type.fromJson(sentReply);
    expect(jsonRoundTrip(reply), name).toEqual(sentReply);
    // Compares in the other direction too: the encoded record has to decode to an equal record.
    // The name is the message of a failure, since one test covers all the types.
    expect(equals(type.fromJson(jsonRoundTrip(reply)), reply), name).toBe(true);
  }
});

/** Checks that every field has a value of its type. Only optional fields can be `undefined`. */
function expectValidRecord(record: object, path: string) {
  // The declarations come from the class of the record, so a plain object fails here. Fields that
  // hold records are checked recursively, and other values are decoded from their JSON form, apart
  // from kinds named 'object'.
  const { fields } = record.constructor as Type;
  for (const [name, field] of Object.entries(fields)) {
    const value = (record as Module)[name];
    const fieldPath = `${path}.${name}`;
    if (value === undefined) expect(field.getDefault(), fieldPath).toBeUndefined();
    else if (field.kind.nested) {
      // Treats a single record and a list alike: `[value].flat()` gives [a] for the record a, and
      // [a, b] for the list [a, b]. An empty list passes without a check.
      for (const item of [value].flat()) {
        expect(item, fieldPath).toBeInstanceOf(field.kind.nested);
        expectValidRecord(item as object, fieldPath);
      }
    } else if (field.kind.name !== 'object') field.kind.decode(jsonRoundTrip(value));
  }
}

describe('every mapper fills its record', () => {
  // Returns the error message instead of throwing, so that the tests below can accept certain
  // errors by their text. Failed expectations inside `expectValidRecord` are caught as well and
  // show up as the outcome.
  const outcome = (map: () => object, name: string) => {
    try {
      expectValidRecord(map(), name);
      return 'a record';
    } catch (error) {
      return (error as Error).message;
    }
  };

  test.each(mappers)('%s', (name, map) => {
    const type = map.reply as Type;
    expect(outcome(() => map(type.fromJson(fullReply(type)) as object), name)).toBe('a record');
    // Some mappers throw if the response lacks essential data.
    expect(outcome(() => map(type.fromJson({}) as object), name)).toMatch(/^a record$|decodeError/);
    // Without a response, a mapper may either give a valid record or refuse with its own message.
    // Another error, such as a TypeError from reading a property of `undefined`, fails the test.
    expect(outcome(() => map(undefined), name)).toMatch(/^a record$|^No \w+ to map$/);
  });
});

/**
 * Each row has a mapper, a response and the part of the record that is expected. The rows pin down
 * odd input: the user id '42' becomes 42 but 'x' becomes 0, and a list of wishboards that contains
 * a number becomes empty. Group details accept no 'True' for `is_member`.
 */
const withSampleValues = [
  [toPostDetailsEntity, { is_citation_to_be_shown: 2 }, { isCitationToBeShown: false }],
  [
    toPostDetailsEntity,
    { profile_info: 'x', wishboards: [1] },
    { profileInfo: '', wishboards: [] },
  ],
  [toPostDetailsEntity, { tags: [null] }, { tags: [expect.objectContaining({ name: '' })] }],
  [
    toPostDetailsEntity,
    { group_details: { is_member: 'true' } },
    { groupDetails: { isMember: true } },
  ],
  [
    toPostDetailsEntity,
    { group_details: { is_member: 'false' } },
    { groupDetails: { isMember: false } },
  ],
  [toLastCommentInfo, { is_reported: true, tags: [{ name: 'x' }] }, { isReported: true, tags: [] }],
  [toCommentResponseEntity, { profanity: 'x' }, { success: undefined, profanity: 'x' }],
  [toPollEntity, {}, { answer: [], options: [], results: { totalResponses: 0 } }],
  [
    toGroupDetailsEntity,
    { is_member: 'True' },
    { isMember: false, integrationStatus: { giphy: '' } },
  ],
  [
    toGroupDetailsEntity,
    { integration_status: { giphy: 1 } },
    { integrationStatus: { giphy: '1' } },
  ],
  [toGroupListEntityFromMenu, { newcount: 3 }, { newcount: 3, pendingRequest: undefined }],
  [
    toUserDetailsDataModel,
    { employee_user_id: '42' },
    { employeeUserId: 42, badgeColor: '#0070FF' },
  ],
  [
    toUserDetailsDataModel,
    { employee_user_id: 'x', badgeColor: '' },
    { employeeUserId: 0, badgeColor: '' },
  ],
  [toEmployeeDirectoryDetailEntity, { employee_first_name: 'éva' }, { employeeLetter: 'É' }],
  [
    toSuperAdminEmployeeDomain,
    { employee_user_id: 42 },
    { employeeUserId: '42', employeeStatus: 0 },
  ],
  [
    toOverAllUserModel,
    { rank: 7 },
    { rank: '7', userId: -1, employeeDetails: { hoverColor: '#EBF1F4' } },
  ],
  [toOverAllUserModelFromCurrentMonthWinner, {}, { rank: '', employeeDetails: { hoverColor: '' } }],
] as [Mapper<object, object>, object, object][];

// Puts the printed name of the record first and the mapper last, because the title takes its
// values in order: the name for %s and the response for %j.
test.each(
  withSampleValues.map(([map, ...values]) => [map.entity.printedName, ...values, map] as const),
)('%s converts %j', (_, reply, expected, map) => {
  expect(map((map.reply as Type).fromJson(reply) as object)).toMatchObject(expected);
});

test('a poll is the same when loaded and after a vote', () => {
  const poll = fullReply(PollDetails as unknown as Type);
  // Both types decode the same JSON, so a field that is declared differently in one of them shows
  // up as a difference between the two polls.
  const [read, answered] = [PollDetails.fromJson(poll), PollDetailsAnswer.fromJson(poll)];
  expect(equals(toPollEntity(answered), toPollEntity(read))).toBe(true);
});

test('a post that is converted back to a response keeps everything that its card shows', () => {
  const post = toPostDetailsEntity(PostDetail.fromJson(fullReply(PostDetail as unknown as Type)));
  // The conversion to a response doesn't carry these values, so they are emptied in the expected
  // post. The same holds for `unsentFields`.
  const unsentOfTag = { email: '', employeeFullName: '', employeeFirstName: '' };
  const tags = post.tags.map((tag) => tag.copyWith(unsentOfTag));
  const unsentFields = { groupId: '', pollId: '', updatedAt: '', isReported: false, tags };
  const returnedPost = toPostDetailsEntity(toPostDetail(post));
  // Compares the printed records, so a failure shows the differing text. A value that gets lost
  // has to be added to `unsentFields` on purpose.
  expect(String(returnedPost)).toBe(String(post.copyWith(unsentFields)));
});
