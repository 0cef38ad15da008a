import { awardOf } from './awards/awards';
import { area, type Company } from './company';
import type { Movement } from './movement';
import { people } from './people/people';
import { posts } from './posts/posts';

/**
 * All points that people have received since they joined, and those that thank-yous have cost their
 * authors.
 */
export const income = area('income', (company): readonly Movement[] => [
  ...gifts(company),
  ...anniversaries(company),
]);

function gifts(company: Company): Movement[] {
  const staff = people(company);
  return posts(company).all.flatMap((post): Movement[] => {
    const { points = 0, authorId, people: thanked, kind, writtenAt: at } = post;
    if (points === 0) return [];
    const received = thanked.map((personId): Movement => {
      const reason =
        kind === 'awards' ? awardOf(post).name : `Thanks from ${staff.get(authorId).fullName}`;
      return { pot: 'earned', personId, amount: points, reason, at };
    });
    // Awards are paid from a budget, thank-yous by their authors.
    if (kind === 'awards') return received;
    const amount = -points * thanked.length;
    return [...received, { pot: 'toGive', personId: authorId, amount, reason: 'Thanks given', at }];
  });
}

/** Creates the points that people receive from the company for their last three work anniversaries. */
function anniversaries(company: Company): Movement[] {
  const { founded } = company;
  return people(company).all.flatMap(({ id, joined }) =>
    [0, 1, 2].flatMap((back): Movement[] => {
      const at = new Date(joined);
      at.setFullYear(founded.getFullYear() - back);
      const years = at.getFullYear() - joined.getFullYear();
      if (years < 1 || at > founded) return [];
      const reason = `Work anniversary: ${years} ${years === 1 ? 'year' : 'years'}`;
      return [{ pot: 'earned', personId: id, amount: 1000, reason, at }];
    }),
  );
}
