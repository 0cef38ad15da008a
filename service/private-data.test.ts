/*
 * Checks that private data disappears from the responses of the app once it is hidden. Each case
 * plants or picks the data, and the same requests then run as the same user before and after the
 * hiding function. The first run has to find the data and the second must find none. Sample
 * operations with a rejection are left out.
 */
import { expect, it } from 'vitest';
import type { Operation } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import type { Company } from './company/company';
import { removeMember } from './company/groups/membership';
import { people } from './company/people/people';
import type { Person } from './company/people/person';
import { profiles } from './company/people/profiles';
import { asRichText } from './company/plain-text';
import { posts } from './company/posts/posts';
import { createExampleContext } from './examples/example-context';
import { administeredGroup } from './examples/feed';
import { LocalBackend } from './local-backend';
import { samples } from './testing/samples';
import { signIn } from './testing/send-app-request';

/**
 * Private data, each with a pattern that finds it and a function that prepares the test. The
 * function that this returns then hides the data from the user.
 */
const secrets: readonly (readonly [
  what: string,
  privatePattern: RegExp,
  prepare: (company: Company, user: Person) => () => void,
])[] = [
  [
    'posts of a hidden group after the user was removed from it',
    /Zebra-7/,
    (company, user) => {
      const group = administeredGroup({ company, user });
      for (const [index, post] of posts(company).inGroup(group.id).entries()) {
        // The user wrote every second post, and all posts mention the user.
        if (index % 2 === 0) Object.assign(post, { authorId: user.id });
        // Posts and comments both carry the marker, so a response that leaks either one matches
        // the pattern.
        for (const writing of [post, ...post.comments]) {
          Object.assign(writing, { message: asRichText('Zebra-7'), people: [user.id] });
        }
      }
      // This must not run during the preparation, because the first search needs a user who can
      // still see the group.
      return () => {
        group.isVisible = false;
        removeMember(group, user.id);
      };
    },
  ],
  [
    'hidden birthdays and first days of colleagues',
    /birthday (today|soon)|"(today_birthday|new_joinee_v2|today_work_anniversary)"/,
    (company) => () => {
      for (const person of people(company).all) {
        const profile = profiles(company)(person);
        // The copy keeps the other settings, so just these two fields become hidden.
        profile.visibleFields = { ...profile.visibleFields, birthday: false, firstDay: false };
      }
      // This comes after the loop, when the profiles already hide the fields.
      posts(company).removeHiddenCelebrations();
    },
  ],
];

it.each(secrets)('no response contains %s', async (_, privatePattern, prepare) => {
  const local = new LocalBackend();
  const { company } = local;
  const { user } = createExampleContext(company);
  // Collect the inputs before the data is hidden, because the user may still know old URLs.
  const requests = samples
    .map((sample) => ({
      ...sample,
      operation: sample.operation as Operation<unknown, unknown, unknown>,
    }))
    .filter(({ operation }) => operation.rejection === undefined)
    .map(({ operation, inputFor }) => ({ operation, input: inputFor({ company, user }) }));
  const findPrivateData = async () => {
    await signIn(local, user);
    // A request that fails counts as a response without private data, so that one refusal doesn't
    // end the whole search.
    const responses = await Promise.all(
      requests.map(({ operation, input }) => run(operation, input).catch(() => undefined)),
    );
    return requests.flatMap(({ operation }, index) => {
      // JSON.stringify returns undefined for a failed request, and exec would search that as the
      // word "undefined". The fallback avoids this.
      const match = privatePattern.exec(JSON.stringify(responses[index]) ?? '');
      return match ? [`${operation.query}: ${match[0]}`] : [];
    });
  };
  const hideData = prepare(company, user);
  // Shows that the samples and the pattern do find the data. Without this, the last check would
  // also pass if the pattern never matched anything.
  expect(await findPrivateData()).not.toEqual([]);
  hideData();
  expect(await findPrivateData()).toEqual([]);
});
