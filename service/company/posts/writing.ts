import { type Company, daysBefore } from '../company';
import { type Group, groups } from '../groups/groups';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { Random } from '../random';
import { coreValues } from '../values';
import { celebrations } from './celebrations';
import type { Post, PostKind } from './post';
import { richText } from './rich-text';
import { articles, citations, comments, groupTexts, polls, quizzes, thanks } from './texts';

/** What a kind of post has beyond a text and its author. */
export type Extras = Partial<
  Pick<
    Post,
    'people' | 'attachments' | 'link' | 'artwork' | 'coreValueId' | 'points' | 'years' | 'poll'
  >
>;
export type Write = (
  kind: PostKind,
  group: Group,
  author: Person,
  writtenAt: Date,
  message: string,
  extras?: Extras,
) => void;

/** Half a year of the company's life, told by its people. */
export function writePosts(company: Company, random: Random): Post[] {
  const staff = people(company);
  const { all } = staff;
  const { everyone, all: allGroups } = groups(company);
  const posts: Post[] = [];

  const write: Write = (kind, group, author, writtenAt, message, extras = {}) => {
    const members = [...group.members].map((id) => staff.get(id));
    posts.push({
      attachments: [],
      people: [],
      ...extras,
      id: random.hex(24),
      kind,
      groupId: group.id,
      authorId: author.id,
      writtenAt,
      message,
      isPinned: false,
      claps: new Set(random.some(members, random.between(0, 40)).map((person) => person.id)),
      comments: random.some(comments, Math.max(0, random.between(-3, 4))).map((comment, index) => ({
        id: random.hex(24),
        authorId: random.pick(members).id,
        writtenAt: soonAfter(company, writtenAt, index + 1),
        message: richText(comment),
        attachments: [],
        claps: new Set(random.some(members, random.between(0, 5)).map((person) => person.id)),
      })),
      reportedBy: new Set(),
    });
  };
  const someday = () => daysBefore(company, random.next() * 180 + 0.02);
  const member = (group: Group) => staff.get(random.pick([...group.members]));

  for (const group of allGroups) {
    for (const text of groupTexts[group.name] ?? []) {
      const mentioned = text.includes('{1}') ? [member(group)] : [];
      write('post', group, member(group), someday(), richText(text, mentioned), {
        people: mentioned.map((person) => person.id),
        attachments: random.chance(0.45) ? pictures(random) : [],
      });
    }
  }

  for (let count = 0; count < 150; count++) {
    const author = random.pick(all);
    const thanked = random.some(
      all.filter((person) => person !== author),
      random.chance(0.8) ? 1 : random.between(2, 6),
    );
    const text = `${random.pick(thanks.beginnings)} ${random.pick(thanks.deeds)}. ${random.pick(thanks.effects)}`;
    const names = thanked.map((_, index) => `{${index + 1}}`).join(', ');
    const message = richText(text.trim().replace('{1}', names), thanked);
    write('appreciate', everyone, author, someday(), message, {
      people: thanked.map((person) => person.id),
      points: random.pick([0, 10, 25, 25, 50]),
      ...artwork('thanks', random),
    });
  }

  for (let count = 0; count < 24; count++) {
    const winner = random.pick(all.filter((person) => person.managerId !== undefined));
    const author = staff.get(winner.managerId as number);
    write('awards', everyone, author, someday(), richText(random.pick(citations)), {
      people: [winner.id],
      points: random.pick([250, 500, 1000]),
      ...artwork('award', random),
    });
  }

  for (const { question, options } of polls) {
    const writtenAt = someday();
    const votes = random.some(all, random.between(30, 160));
    write('poll', everyone, random.pick(all), writtenAt, richText(question), {
      poll: {
        id: random.hex(24),
        question,
        options,
        endsAt: new Date(writtenAt.getTime() + 14 * 86_400_000),
        votes: new Map(votes.map((person) => [person.id, random.between(0, options.length - 1)])),
      },
    });
  }

  for (const { title, description } of quizzes) {
    const link = { title, description, picture: '', url: 'https://quiz.fernhill.example/' };
    write('quiz', everyone, random.pick(all), someday(), richText(title), { link });
  }

  for (const { text, title, description } of articles) {
    const link = {
      title,
      description,
      picture: `landscapes/${random.hex(8)}.svg`,
      url: `https://reading.fernhill.example/${random.hex(6)}`,
    };
    write('post', everyone, random.pick(all), someday(), richText(text), { link });
  }

  celebrations(company, random, write);
  const welcome = posts.find((post) => post.groupId === everyone.id && post.kind === 'post');
  if (welcome) welcome.isPinned = true;
  return posts;
}

function pictures(random: Random) {
  return Array.from({ length: random.pick([1, 1, 1, 2, 3, 5]) }, () => {
    const name = random.hex(8);
    return { name: `${name}.png`, source: `landscapes/${name}.svg`, type: 'image/png' };
  });
}

function artwork(kind: 'thanks' | 'award', random: Random): Extras {
  const value = random.pick(coreValues);
  return { coreValueId: value.id, artwork: `artwork/${kind}/${value.id}.svg` };
}

/** Some hours later, but never in the future. */
function soonAfter(company: Company, date: Date, hours: number): Date {
  return new Date(Math.min(company.founded.getTime(), date.getTime() + hours * 3_100_000));
}
