import { type Company, daysBefore } from '../company';
import type { Group } from '../groups/group';
import { groups } from '../groups/groups';
import { cast } from '../people/cast';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { Random } from '../random';
import { attach } from './attaching';
import type { Comment, Post } from './post';
import { richText } from './rich-text';
import { remarks } from './texts/comments';

/** A sample post. Omitted fields get random or empty values. */
interface Draft
  extends Partial<Omit<Post, 'id' | 'groupId' | 'message' | 'people' | 'claps' | 'comments'>> {
  readonly kind: Post['kind'];
  /** `{1}`, `{2}` and so on stand for the names of `people`. */
  readonly text: string;
  readonly people?: readonly Person[];
  readonly group?: Group;
}

const hour = 3_600_000;

/** Creates posts from before the start of the local backend, with random claps and comments. */
export class Pen {
  readonly posts: Post[] = [];
  readonly everyone: Group;
  private readonly staff: readonly Person[];
  /** The people of `cast`, who appear more often than others. */
  readonly familiar: readonly Person[];

  constructor(
    readonly company: Company,
    readonly random: Random,
  ) {
    // Later colleagues can't have written the older posts.
    const beginning = daysBefore(company, 180);
    this.staff = people(company).all.filter(({ joined }) => joined < beginning);
    this.everyone = groups(company).everyone;
    const names = cast.map(({ firstName, lastName }) => `${firstName} ${lastName}`);
    this.familiar = this.staff.filter(({ fullName }) => names.includes(fullName));
  }

  write({ text, group = this.everyone, people: named = [], ...draft }: Draft): Post {
    const { random } = this;
    const members = this.membersOf(group);
    const writtenAt = draft.writtenAt ?? this.someday();
    const authorId = draft.authorId ?? this.somebody(members).id;
    const audience = random.chance(0.1) ? members.length : 40;
    const post: Post = {
      attachments: [],
      isPinned: false,
      reportedBy: new Set(),
      ...draft,
      id: random.hex(24),
      groupId: group.id,
      writtenAt,
      authorId,
      message: richText(text, named),
      people: named.map((person) => person.id),
      claps: this.claps(members, random.between(0, audience)),
      comments: this.comments(members, authorId, writtenAt),
    };
    this.posts.push(post);
    return post;
  }

  /** Returns a random time in the last 180 days. Recent times are more likely. */
  someday(): Date {
    return daysBefore(this.company, this.random.next() ** 1.5 * 180 + 0.02);
  }

  somebody(among: readonly Person[] = this.staff): Person {
    const { random, familiar } = this;
    const known = random.chance(0.1) ? familiar.filter((person) => among.includes(person)) : [];
    return random.pick(known.length > 0 ? known : among);
  }

  membersOf(group: Group): readonly Person[] {
    return this.staff.filter((person) => group.members.has(person.id));
  }

  private claps(members: readonly Person[], count: number): Set<number> {
    return new Set(this.random.some(members, count).map((person) => person.id));
  }

  /** Creates random comments, newest first. Most posts get up to four, some get many. */
  private comments(members: readonly Person[], authorId: number, postedAt: Date): Comment[] {
    const { random, company } = this;
    const author = people(company).find(authorId);
    const fitting = author ? remarks : remarks.filter((remark) => !remark.includes('{1}'));
    const count = random.chance(0.04) ? random.between(12, 45) : random.between(-2, 4);
    const time = Math.min(48 * hour, company.founded.getTime() - postedAt.getTime());
    const comments = Array.from({ length: Math.max(0, count) }, (_, index): Comment => {
      const remark = random.pick(fitting);
      const named = author && remark.includes('{1}') ? [author] : [];
      return {
        id: random.hex(24),
        authorId: this.somebody(members).id,
        writtenAt: new Date(postedAt.getTime() + (time * (index + 1)) / (count + 1)),
        message: richText(remark, named),
        people: named.map((person) => person.id),
        attachments: random.chance(0.04) ? [attach(company, random, 'bravo.gif')] : [],
        claps: this.claps(members, random.between(0, 5)),
      };
    });
    return comments.reverse();
  }
}
