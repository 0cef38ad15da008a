/*
 * Lists the planned budgets as plain data, from which openPlanned creates budgets, movements and
 * requests. Positions are given as text and turned into people only then, so each one used here
 * has to be held by somebody in the company.
 */
import type { Budget } from './budget';

/** People are named by their position; the first who holds it is meant. */
interface Plan extends Pick<Budget, 'name' | 'description'> {
  readonly owner: string;
  /**
   * The full amount that the owner receives. Shares are taken out of it, so together they
   * shouldn't exceed it: "Mentors" leaves its owner 4,000 − 800 = 3,200.
   */
  readonly points: number;
  readonly shares?: Readonly<Record<string, number>>;
  /** Who asks for more, and why. */
  readonly requests?: Readonly<Record<string, string>>;
  /** When it began and when it ends, counted from today. */
  readonly days?: { readonly since: number; readonly left: number };
}

/**
 * The order matters, as budgets are numbered in the order of this list.
 */
export const plans: readonly Plan[] = [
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
];
