import { expect, test } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { updateProfile } from '#/models/profile/operations';
import { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import { isSocialLink } from './edit/socialLink';
import { listEdit } from './edit/submissions';
import {
  addEntry,
  haveSameEntries,
  parseEntries,
  pickExamples,
  serializeEntries,
  suggestEntries,
} from './listEntries';
import { birthday, isDetailVisible, joiningDay, phone } from './personalDetails';

const personBorn = (birthdateVisibility: number, employeeBirthdate: string) =>
  new ProfileUserEntity({
    employeeBirthdate,
    employeeJoindate: '2021-03-05',
    employeePrimaryMobile: '+44 20 7946 0237',
    userProfileDetailEntity: [
      new UserProfileDetailEntity({ birthdateVisibility, primaryMobileVisibility: 1 }),
    ],
  });

test.each([
  ['own and shared', birthday, personBorn(1, '1990-07-04T00:00:00'), true, true],
  ['own and hidden', birthday, personBorn(0, '1990-07-04'), true, false],
  ['own without a value', birthday, personBorn(1, '0000-00-00'), true, true],
  ["a colleague's and shared", birthday, personBorn(1, '1990-07-04'), false, true],
  [
    "a colleague's and hidden, but sent by the backend",
    birthday,
    personBorn(0, '1990-07-04'),
    false,
    false,
  ],
  ["a colleague's without a value", birthday, personBorn(1, '0000-00-00'), false, false],
  ['own phone number', phone, personBorn(1, ''), true, true],
  ["a colleague's phone number", phone, personBorn(1, ''), false, false],
  ['from an empty profile', birthday, new ProfileUserEntity(), false, false],
])('shows a personal detail only if allowed: %s', (_, detail, person, isOwn, expected) => {
  expect(isDetailVisible(detail, person, isOwn)).toBe(expected);
});

test("dates don't depend on the time zone", () => {
  const person = personBorn(1, '1990-07-04T23:30:00Z');
  expect([birthday.getText(person), joiningDay.getText(person)]).toEqual([
    'July 04',
    'March 05, 2021',
  ]);
  expect(birthday.getText(personBorn(1, '0000-00-00'))).toBe('');
});

test('lists are parsed from a string and serialized to it', () => {
  expect([parseEntries(''), parseEntries('n/A'), parseEntries('English, Hindi')]).toEqual([
    [],
    [],
    ['English', 'Hindi'],
  ]);
  expect(addEntry(['Java', 'Java'], 'Scrum, Java, Scrum')).toEqual(['Java', 'Java', 'Scrum']);
  expect(serializeEntries([])).toBe('');
  expect(haveSameEntries(['a', 'b', 'b'], ['b', 'a', 'b'])).toBe(true);
  expect(haveSameEntries(['a', 'b'], ['b', 'a', 'b'])).toBe(false);
});

test('suggests matching options, and the typed text itself', () => {
  const options = ['JavaScript', 'Baking', 'Java', 'Ninja'];
  expect(suggestEntries('j', options)).toEqual([]);
  expect(suggestEntries(' ja ', options)).toEqual(['JavaScript', 'Java', 'Ninja', 'ja']);
  expect(suggestEntries('Java', options)).toEqual(['JavaScript', 'Java']);
  // Korean for "dance". A single character can be a word.
  expect(suggestEntries('춤', options)).toEqual(['춤']);
  const count = (length: number) => pickExamples(Array.from({ length }, String)).length;
  expect([0, 1, 5, 20].map(count)).toEqual([0, 0, 4, 8]);
});

test.each([
  ['', true],
  ['www.facebook.com/maya', true],
  ['https://www.linkedin.com/in/maya-lindqvist', true],
  ['ftp://example.com', true],
  ['https://example.com/find?q=1', true],
  ['no link', false],
  ['javascript:alert(1)', false],
  ['https://my-site.com', false],
  ['HTTPS://example.com', false],
  ['https://example.com/?to=http://other.com', false],
])('"%s" is a valid link: %s', (typedText, isLink) => {
  expect(isSocialLink(typedText)).toBe(isLink);
});

test('sends only the changed fields, with the names of the backend', () => {
  const changes = { langauage: 'English', linkdinUrl: '', birthdateVisibility: 0 };
  expect(updateProfile.variables?.(changes)).toEqual({
    add_data: { langauage: 'English', linkdin_url: '', birthdate_visibility: 0 },
  });
});

test("editing a list fails if the current profile can't be loaded", async () => {
  const missingReply = jsonReply({ data: { fetchuserdetailById: null } });
  const backend = new MemoryBackend({ user_detail_query_new: missingReply });
  await expect(listEdit.fetch('skills')).rejects.toThrow();
  expect(backend.requests).toHaveLength(1);
});
