/*
 * Fills one PostWriter with the posts of a sample company and returns what it has collected.
 * Special kinds of posts come first, then the texts of each group, then news, long posts and posts
 * in other languages. Thank-yous come last, because they top up the main feed to the requested
 * length and so depend on how much is already there.
 */
import type { Company } from '../company';
import type { Group } from '../groups/group';
import { groups } from '../groups/groups';
import type { Random } from '../random';
import { createPhotos } from './attachments';
import { createCelebrationPosts } from './celebrations';
import { createEdgeCasePosts } from './edge-case-posts';
import {
  createArticlePosts,
  createFilePosts,
  createPollPosts,
  createQuizPosts,
} from './feature-posts';
import type { Post } from './post';
import { PostWriter } from './post-writer';
import { groupTexts } from './texts/groups';
import { longPosts, news, newsByLanguage } from './texts/news';
import { createAwardPosts, createThankYouPosts } from './thanks';

/** Creates the sample posts of the last 180 days. */
export function createSamplePosts(company: Company, random: Random): readonly Post[] {
  const writer = new PostWriter(company, random);
  createCelebrationPosts(writer);
  createAwardPosts(writer, 28);
  createPollPosts(writer);
  createQuizPosts(writer);
  createArticlePosts(writer);
  createFilePosts(writer);
  createEdgeCasePosts(writer);
  // The same function serves two purposes: with a group it thanks there, without one it fills up
  // the main feed.
  const thank = createThankYouPosts(writer);
  for (const group of groups(company).all) {
    const [first] = (groupTexts[group.name] ?? []).map((text) =>
      writePost(writer, text, { group }),
    );
    // Skips groups without texts. The company group keeps its texts but gets no pinned post or
    // extra thank-yous here.
    if (!first || group === writer.companyGroup) continue;
    first.isPinned = group.type === 'closed';
    for (let count = random.between(6, 20); count > 0; count--) thank(group);
  }
  for (const text of news) writePost(writer, text);
  const [notice] = longPosts.map((text) => writePost(writer, text));
  if (notice) notice.isPinned = true;
  for (const [language, texts] of Object.entries(newsByLanguage)) {
    // Every language in newsByLanguage needs at least one speaker in the company group, or there
    // is no author to pick.
    const speakers = writer
      .groupMembers(writer.companyGroup)
      .filter((person) => person.language === language);
    for (const text of texts) writePost(writer, text, { authorId: random.pick(speakers).id });
  }
  addThanksUntilFull(writer, thank);
  return writer.posts;
}

/**
 * Picks at most one person, so every `{1}` in a text means the same colleague.
 */
function writePost(
  writer: PostWriter,
  text: string,
  options: { group?: Group; authorId?: number } = {},
): Post {
  const { company, random } = writer;
  const members = writer.groupMembers(options.group ?? writer.companyGroup);
  return writer.write({
    kind: 'post',
    text,
    people: text.includes('{1}') ? [writer.randomPerson(members)] : [],
    attachments: random.hasChance(0.3)
      ? createPhotos(company, random, random.pick([1, 1, 1, 2, 3, 5]))
      : [],
    ...options,
  });
}

/**
 * Adds thank-yous until the feed has the requested length. Very long feeds, which benchmarks use,
 * also repeat some news, so that the mix of posts stays the same.
 */
function addThanksUntilFull(writer: PostWriter, thank: () => void) {
  const { company, random, companyGroup, posts } = writer;
  // Posts in other groups do not count towards the feed: with 300 posts, 120 of them elsewhere,
  // the length is 180. The loop ends only if `posts` is the writer's live array.
  const otherCount = posts.filter((post) => post.groupId !== companyGroup.id).length;
  while (posts.length - otherCount < company.feedLength) {
    if (posts.length > 1000 && random.hasChance(0.3)) writePost(writer, random.pick(news));
    else thank();
  }
}
