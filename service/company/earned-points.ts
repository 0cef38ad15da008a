import { awardOf } from './awards/awards';
import { type Company, companyArea } from './company';
import { people } from './people/people';
import type { PointMovement } from './point-movement';
import { posts } from './posts/posts';

/**
 * All points that people have received since they joined, and those that thank-yous have cost their
 * authors.
 */
export const earnedPoints = companyArea('income', (company): readonly PointMovement[] => [
  ...recognitionPoints(company),
  ...anniversaryPoints(company),
]);

function recognitionPoints(company: Company): PointMovement[] {
  const employees = people(company);
  return posts(company).all.flatMap((post): PointMovement[] => {
    const { points = 0, authorId, people: receiverIds, kind, writtenAt: date } = post;
    if (points === 0) return [];
    const receivedPoints = receiverIds.map((personId): PointMovement => {
      const reason =
        kind === 'awards' ? awardOf(post).name : `Thanks from ${employees.get(authorId).fullName}`;
      return { account: 'earned', personId, amount: points, reason, at: date };
    });
    // Awards are paid from a budget, thank-yous by their authors.
    if (kind === 'awards') return receivedPoints;
    const amount = -points * receiverIds.length;
    return [
      ...receivedPoints,
      { account: 'toGive', personId: authorId, amount, reason: 'Thanks given', at: date },
    ];
  });
}

/** Creates the points that people receive from the company for their last three work anniversaries. */
function anniversaryPoints(company: Company): PointMovement[] {
  const { founded } = company;
  return people(company).all.flatMap(({ id, joined }) =>
    [0, 1, 2].flatMap((yearsAgo): PointMovement[] => {
      const date = new Date(joined);
      date.setFullYear(founded.getFullYear() - yearsAgo);
      const years = date.getFullYear() - joined.getFullYear();
      if (years < 1 || date > founded) return [];
      const reason = `Work anniversary: ${years} ${years === 1 ? 'year' : 'years'}`;
      return [{ account: 'earned', personId: id, amount: 1000, reason, at: date }];
    }),
  );
}
