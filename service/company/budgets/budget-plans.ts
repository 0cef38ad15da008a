/*
 * Describes the budgets that a sample company starts with, as plain data without ids or dates.
 * People appear as positions and times as day counts, so the plans depend on no particular person
 * or calendar day. Code that creates real budgets has to resolve both.
 */
import type { Budget } from './budget';

/** A sample budget. It names people by position, and means the first person with that position. */
interface BudgetPlan extends Pick<Budget, 'name' | 'description'> {
  /**
   * Plans with the same position here belong to the same person, who therefore owns several
   * budgets.
   */
  readonly owner: string;
  readonly points: number;
  /**
   * Points by the position of the person who receives them. In the plans below, the shares never
   * add up to more than the budget's points.
   */
  readonly shares?: Readonly<Record<string, number>>;
  /** The reasons for pending requests, by the position of the person who asks. */
  readonly requests?: Readonly<Record<string, string>>;
  /** Days since the start of the budget, and days until its end. */
  readonly days?: { readonly since: number; readonly left: number };
  /**
   * Either `true` or left out, so a plan can't spell out `false`.
   */
  readonly isForCompany?: true;
}

/**
 * Several plans are there for their unusual values: a share as large as the whole budget (1200 of
 * 1200), long or empty texts, and several scripts in one name. A negative `left` means that the
 * budget is over: since 120 and left -20 make a budget that ran for 100 days and ended 20 days
 * ago. Small amounts matter too: 350 points cover a 250-point award for one nominee but not for
 * two, and 25 points cover none.
 */
export const budgetPlans: readonly BudgetPlan[] = [
  {
    name: 'Launch thank-yous',
    description: 'For everybody who helps to bring the new ordering page to our customers.',
    owner: 'Group Product Manager',
    points: 3000,
    shares: { 'Product Manager': 400, 'Product Designer': 150 },
    requests: {
      'Product Manager': 'Eleven testers from Customer Care gave up their lunch breaks for us.',
      'Product Designer': 'I would like to thank the three shops that let us watch them work.',
    },
  },
  {
    name: 'Research week',
    description: 'Small thanks for colleagues who sit in on interviews and take notes.',
    owner: 'Group Product Manager',
    points: 600,
    days: { since: 12, left: 45 },
  },
  {
    name: 'Customer stories',
    description: 'For those who find, tell and film the stories of our customers.',
    owner: 'Marketing Manager',
    points: 2500,
    shares: { 'Group Product Manager': 250, 'Brand Designer': 300 },
    requests: { 'Group Product Manager': 'Two of my team are going to the next filming.' },
  },
  {
    name: 'Mentors',
    description: 'A thank-you for each hour that somebody spends helping a colleague to grow.',
    owner: 'People Partner Lead',
    points: 4000,
    shares: { 'People Partner': 800 },
  },
  {
    name: 'Fernhill turns twenty',
    description: 'Whoever helps with the celebrations, in any office, gets something from here.',
    owner: 'Chief Executive Officer',
    points: 20_000,
    shares: { 'Chief People Officer': 6000 },
    isForCompany: true,
  },
  {
    name: 'Buddies',
    description: 'For those who take a new colleague by the hand in their first month.',
    owner: 'Group Product Manager',
    points: 350,
  },
  {
    name: 'Bug hunt',
    description:
      'Ten points for each fault that somebody finds before our customers do, twenty if it comes with a way to see it happen again, and fifty for anything that would have cost money.',
    owner: 'Group Product Manager',
    points: 1200,
    shares: { 'Product Manager': 1200 },
  },
  {
    name: 'Translations: Ελληνικά, 日本語, العربية',
    description: 'ขอบคุณ! Für alle, die unsere Texte in ihrer Sprache gegenlesen.',
    owner: 'Group Product Manager',
    points: 480,
    days: { since: 90, left: 5 },
  },
  {
    name: 'Summer demo day',
    description: 'Prizes for the demos that people still talked about at lunch.',
    owner: 'Group Product Manager',
    points: 90,
    days: { since: 120, left: -20 },
  },
  {
    name: 'Everything that keeps our Wednesdays free of meetings',
    description: '',
    owner: 'Group Product Manager',
    points: 25,
  },
  {
    name: 'Guests from other teams',
    description: 'A small thank-you for colleagues who explain their work to ours.',
    owner: 'Group Product Manager',
    points: 700,
  },
  {
    name: 'Photo of the month',
    description: 'For pictures from our everyday life that make it into a campaign.',
    owner: 'Marketing Manager',
    points: 900,
    shares: { 'Group Product Manager': 60 },
  },
];
