/*
 * Ranks people by the credits they have earned with posts, comments, thanks and awards. Nothing is
 * stored: each call goes through all posts, splits them into scored actions, adds up the credits
 * per person and sorts the result. The filters on time and action decide which credits count,
 * whereas those on department and site decide who is listed.
 */
import type { Company } from './company';
import { departments } from './people/departments';
import { people } from './people/people';
import type { Person } from './people/person';
import type { Post } from './posts/post';
import { posts } from './posts/posts';

export const scoredActionTypes = [
  { code: 'award_received', name: 'Receive an award', credits: 50 },
  { code: 'thanks_received', name: 'Be thanked by a colleague', credits: 10 },
  { code: 'thanks_given', name: 'Thank a colleague', credits: 5 },
  { code: 'post_written', name: 'Write a post', credits: 3 },
  { code: 'comment_written', name: 'Comment on a post', credits: 1 },
] as const;
type ActionCode = (typeof scoredActionTypes)[number]['code'];

export interface RankedPerson {
  readonly person: Person;
  readonly credits: number;
  /** The rank, starting at 1. People with equal credits have the same rank. */
  readonly rank: number;
}

/**
 * A missing field means no restriction, but an empty list of ids matches nobody. `from` is
 * inclusive and `until` exclusive, so adjoining periods don't count an action twice.
 */
interface Filter {
  readonly from?: Date;
  readonly until?: Date;
  readonly action?: string;
  readonly departmentIds?: readonly number[];
  readonly siteIds?: readonly number[];
}

/** Returns all people with credits, the highest first. */
export function ranking(company: Company, filter: Filter = {}): readonly RankedPerson[] {
  const { from, until, action, departmentIds, siteIds } = filter;
  const credits = new Map<number, number>();
  for (const post of posts(company).all) {
    for (const [code, personId, at] of scoredActions(post)) {
      if ((from && at < from) || (until && at >= until) || (action && action !== code)) continue;
      const value = scoredActionTypes.find((action) => action.code === code)?.credits ?? 0;
      credits.set(personId, (credits.get(personId) ?? 0) + value);
    }
  }
  // Built from all people, not from the filtered ones, so that the positions match the ids that
  // callers got from `listSites`.
  const allSites = listSites(company);
  // People without a counted action are left out. The rank is the position of the first person
  // with the same credits, so 50, 30, 30 and 10 credits give the ranks 1, 2, 2 and 4.
  return people(company)
    .all.filter(
      ({ id, department, country }) =>
        credits.has(id) &&
        (!departmentIds || departmentIds.includes(departmentNames.indexOf(department) + 1)) &&
        (!siteIds || siteIds.includes(allSites.indexOf(country) + 1)),
    )
    .map((person) => ({ person, credits: credits.get(person.id) ?? 0 }))
    .sort((a, b) => b.credits - a.credits)
    .map((place, _, rankedPeople) => ({
      ...place,
      rank: rankedPeople.findIndex(({ credits }) => credits === place.credits) + 1,
    }));
}

/** Departments and locations are identified by their position in these lists, starting at 1. */
export const departmentNames = departments.map(({ name }) => name);
/**
 * Sorting makes the ids independent of the order of people: Sweden, Germany, Sweden becomes
 * Germany (1) and Sweden (2).
 */
export const listSites = (company: Company) =>
  [...new Set(people(company).all.map((person) => person.country))].sort();

type ScoredAction = readonly [code: ActionCode, personId: number, at: Date];

function scoredActions({
  kind,
  authorId,
  people: mentionedIds,
  writtenAt,
  comments,
}: Post): ScoredAction[] {
  // Comments count on their own date, not on that of the post, so one post can contribute to
  // several periods.
  const commentActions = comments.map((comment): ScoredAction => {
    return ['comment_written', comment.authorId, comment.writtenAt];
  });
  const receivedActions = (code: ActionCode) =>
    mentionedIds.map((id): ScoredAction => [code, id, writtenAt]);
  switch (kind) {
    case 'awards':
      return [...commentActions, ...receivedActions('award_received')];
    case 'appreciate':
      // Each person thanked scores, but the author scores once per post: thanking three people
      // gives them 10 credits each and the author 5.
      return [
        ...commentActions,
        ...receivedActions('thanks_received'),
        ['thanks_given', authorId, writtenAt],
      ];
    case 'post':
    case 'poll':
    case 'quiz':
      return [...commentActions, ['post_written', authorId, writtenAt]];
    default:
      return commentActions;
  }
}
