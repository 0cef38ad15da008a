/*
 * Turns a thank-you between colleagues into point bookings and a post for the whole company.
 * `thankColleague` checks the request, moves the points and then hands over to
 * `announceRecognition`, which also accepts awards and books no points itself. The checks come
 * first, so a refused thank-you leaves no trace.
 */
import { generalBudgetOf } from './budgets/budget';
import { budgets } from './budgets/budgets';
import type { Company } from './company';
import { groups } from './groups/groups';
import type { Person } from './people/person';
import { asRichText } from './plain-text';
import { pointsLedger } from './points';
import type { Post } from './posts/post';
import { posts } from './posts/posts';
import { RuleViolation } from './rule-violation';

interface Recognition
  extends Pick<Post, 'authorId' | 'people' | 'points' | 'coreValueId' | 'attachments'> {
  readonly kind: 'appreciate' | 'awards';
  /**
   * Plain text, which becomes rich text only when the post is added.
   */
  readonly text: string;
}

/** Publishes a thank-you or an award to the whole company. */
export function announceRecognition(company: Company, { text, ...postFields }: Recognition): void {
  const groupId = groups(company).companyGroup.id;
  posts(company).add({ ...postFields, groupId, message: asRichText(text) });
}

interface Thanks {
  readonly text: string;
  readonly coreValueId: string;
  /** The points for the receiver. The giver loses the same number. */
  readonly points: number;
}

export function thankColleague(
  company: Company,
  giver: Person,
  receiver: Person,
  thanks: Thanks,
): void {
  const { text, points, coreValueId } = thanks;
  // Compares objects, not ids, so both arguments have to come from the same set of people.
  if (receiver === giver) throw new RuleViolation('You can’t thank yourself.');
  if (text.trim() === '') throw new RuleViolation('Please say what you are thankful for.');
  // A thank-you without points skips both bookings but is still published.
  if (points !== 0) {
    // Spending comes before the credit and the post: if it throws, the receiver gets nothing and
    // no post appears.
    budgets(company).spend(giver, generalBudgetOf(giver), points, 'Thanks given');
    const reason = `Thanks from ${giver.fullName}`;
    pointsLedger(company).add({ account: 'earned', personId: receiver.id, amount: points, reason });
  }
  const [authorId, people] = [giver.id, [receiver.id]];
  const postFields = { authorId, people, points, coreValueId, text, attachments: [] };
  announceRecognition(company, { ...postFields, kind: 'appreciate' });
}
