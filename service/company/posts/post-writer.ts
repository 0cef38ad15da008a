import { type Company, daysBeforeStart } from '../company';
import type { Group } from '../groups/group';
import { groups } from '../groups/groups';
import { mainCharacters } from '../people/main-characters';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { Random } from '../random';
import { createAttachment } from './attachments';
import type { Comment, Post } from './post';
import { parseMarkup } from './rich-text';
import { commentTexts } from './texts/comments';

/** A sample post. Omitted fields get random or empty values. */
interface PostInput
  extends Partial<Omit<Post, 'id' | 'groupId' | 'message' | 'people' | 'claps' | 'comments'>> {
  readonly kind: Post['kind'];
  /** `{1}`, `{2}` and so on stand for the names of `people`. */
  readonly text: string;
  readonly people?: readonly Person[];
  readonly group?: Group;
}

const HOUR_MS = 3_600_000;

/** Creates posts from before the start of the local backend, with random claps and comments. */
export class PostWriter {
  readonly posts: Post[] = [];
  readonly companyGroup: Group;
  private readonly employees: readonly Person[];
  /** The people of `mainCharacters`, who appear more often than others. */
  readonly mainCharacters: readonly Person[];

  constructor(
    readonly company: Company,
    readonly random: Random,
  ) {
    // Later colleagues can't have written the older posts.
    const earliestDate = daysBeforeStart(company, 180);
    this.employees = people(company).all.filter(({ joined }) => joined < earliestDate);
    this.companyGroup = groups(company).companyGroup;
    const names = mainCharacters.map(({ firstName, lastName }) => `${firstName} ${lastName}`);
    this.mainCharacters = this.employees.filter(({ fullName }) => names.includes(fullName));
  }

  write({
    text,
    group = this.companyGroup,
    people: mentionedPeople = [],
    ...draft
  }: PostInput): Post {
    const { random } = this;
    const members = this.groupMembers(group);
    const writtenAt = draft.writtenAt ?? this.randomDate();
    const authorId = draft.authorId ?? this.randomPerson(members).id;
    const audience = random.hasChance(0.1) ? members.length : 40;
    const post: Post = {
      attachments: [],
      isPinned: false,
      reportedBy: new Set(),
      ...draft,
      id: random.hex(24),
      groupId: group.id,
      writtenAt,
      authorId,
      message: parseMarkup(text, mentionedPeople),
      people: mentionedPeople.map((person) => person.id),
      claps: this.randomClaps(members, random.between(0, audience)),
      comments: this.comments(members, authorId, writtenAt),
    };
    this.posts.push(post);
    return post;
  }

  /** Returns a random time in the last 180 days. Recent times are more likely. */
  randomDate(): Date {
    return daysBeforeStart(this.company, this.random.next() ** 1.5 * 180 + 0.02);
  }

  randomPerson(candidates: readonly Person[] = this.employees): Person {
    const { random, mainCharacters } = this;
    const frequentAuthors = random.hasChance(0.1)
      ? mainCharacters.filter((person) => candidates.includes(person))
      : [];
    return random.pick(frequentAuthors.length > 0 ? frequentAuthors : candidates);
  }

  groupMembers(group: Group): readonly Person[] {
    return this.employees.filter((person) => group.members.has(person.id));
  }

  private randomClaps(members: readonly Person[], count: number): Set<number> {
    return new Set(this.random.sample(members, count).map((person) => person.id));
  }

  /** Creates random comments, newest first. Most posts get up to four, some get many. */
  private comments(members: readonly Person[], authorId: number, postedAt: Date): Comment[] {
    const { random, company } = this;
    const author = people(company).find(authorId);
    const fittingAuthors = author
      ? commentTexts
      : commentTexts.filter((remark) => !remark.includes('{1}'));
    const count = random.hasChance(0.04) ? random.between(12, 45) : random.between(-2, 4);
    const time = Math.min(48 * HOUR_MS, company.founded.getTime() - postedAt.getTime());
    const comments = Array.from({ length: Math.max(0, count) }, (_, index): Comment => {
      const remark = random.pick(fittingAuthors);
      const mentionedPeople = author && remark.includes('{1}') ? [author] : [];
      return {
        id: random.hex(24),
        authorId: this.randomPerson(members).id,
        writtenAt: new Date(postedAt.getTime() + (time * (index + 1)) / (count + 1)),
        message: parseMarkup(remark, mentionedPeople),
        people: mentionedPeople.map((person) => person.id),
        attachments: random.hasChance(0.04) ? [createAttachment(company, random, 'bravo.gif')] : [],
        claps: this.randomClaps(members, random.between(0, 5)),
      };
    });
    return comments.reverse();
  }
}
