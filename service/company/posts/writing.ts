/*
 * Builds the whole sample feed by passing one pen through a fixed series of steps, each adding
 * posts to it. Special posts come first, then group posts, news and texts in other languages.
 * Thank-yous fill up what is left, so that step has to stay last: it counts what the others have
 * written. The steps share one random source, so where a step draws from it, moving that step
 * changes the later posts.
 */
import type { Company } from '../company';
import type { Group } from '../groups/group';
import { groups } from '../groups/groups';
import type { Random } from '../random';
import { photos } from './attaching';
import { celebrations } from './celebrations';
import { articlePosts, exhibitPosts, pollPosts, quizPosts } from './features';
import { oddities } from './oddities';
import { Pen } from './pen';
import type { Post } from './post';
import { groupTexts } from './texts/groups';
import { elsewhere, longReads, news } from './texts/news';
import { awardPosts, thankYous } from './thanks';

/** Creates the sample posts of the last 180 days. */
export function writePosts(company: Company, random: Random): readonly Post[] {
  const pen = new Pen(company, random);
  celebrations(pen);
  awardPosts(pen, 28);
  pollPosts(pen);
  quizPosts(pen);
  articlePosts(pen);
  exhibitPosts(pen);
  oddities(pen);
  const thank = thankYous(pen);
  for (const group of groups(company).all) {
    // All texts of the group are posted here, before the check below, which only decides about
    // pinning and thank-yous.
    const [first] = (groupTexts[group.name] ?? []).map((text) => say(pen, text, { group }));
    if (!first || group === pen.everyone) continue;
    first.isPinned = group.type === 'closed';
    for (let count = random.between(6, 20); count > 0; count--) thank(group);
  }
  for (const text of news) say(pen, text);
  const [notice] = longReads.map((text) => say(pen, text));
  if (notice) notice.isPinned = true;
  for (const [language, texts] of Object.entries(elsewhere)) {
    const speakers = pen.membersOf(pen.everyone).filter((person) => person.language === language);
    // Each language needs at least one speaker, because `pick` returns undefined for an empty list
    // and reading `id` would then throw.
    for (const text of texts) say(pen, text, { authorId: random.pick(speakers).id });
  }
  fill(pen, thank);
  return pen.posts;
}

function say(pen: Pen, text: string, more: { group?: Group; authorId?: number } = {}): Post {
  const { company, random } = pen;
  const members = pen.membersOf(more.group ?? pen.everyone);
  // `more` is spread last, so a given group or author is passed on as it is.
  return pen.write({
    kind: 'post',
    text,
    people: text.includes('{1}') ? [pen.somebody(members)] : [],
    attachments: random.chance(0.3) ? photos(company, random, random.pick([1, 1, 1, 2, 3, 5])) : [],
    ...more,
  });
}

/**
 * Adds thank-yous until the feed has the requested length. Very long feeds, which benchmarks use,
 * also repeat some news, so that the mix of posts stays the same.
 */
function fill(pen: Pen, thank: () => void) {
  const { company, random, everyone, posts } = pen;
  // Counted once, since the loop passes no group. With 300 posts, 120 of them in other groups, and
  // a feed length of 400, 220 are still to come. The loop ends only because `posts` grows with
  // each new post.
  const others = posts.filter((post) => post.groupId !== everyone.id).length;
  while (posts.length - others < company.feedLength) {
    if (posts.length > 1000 && random.chance(0.3)) say(pen, random.pick(news));
    else thank();
  }
}
