import type { Pot } from '../movement';
import type { Person } from '../people/person';

/**
 * Points to hand out. A budget's owner can share it: each of those who have a part of it gives away
 * only their own part. Its points lie in a pot of the ledger, like all others.
 */
export interface Budget {
  readonly id: number;
  readonly pot: Pot;
  name: string;
  description: string;
  readonly ownerId: number;
  readonly coOwnerIds: Set<number>;
  /** What it may be spent on. */
  awardIds: readonly string[];
  /** Days such as "2024-03-05"; without them it never ends. */
  period?: { readonly from: string; readonly to: string };
  /** Filled by the company each month, so its owners can't ask for points. */
  readonly isAutomated: boolean;
  /** The company's own, which its administrators look after too. */
  readonly isForCompany?: boolean;
}

export interface BudgetRequest {
  readonly id: number;
  readonly budgetId: number;
  readonly requesterId: number;
  readonly askedId: number;
  readonly reason: string;
  readonly at: Date;
  answer?: BudgetAnswer;
}

export type AnsweredRequest = BudgetRequest & Required<Pick<BudgetRequest, 'answer'>>;

/** What became of a request: so many points, or none and perhaps why. */
interface BudgetAnswer {
  readonly points: number;
  readonly message: string;
  readonly at: Date;
}

export const firstSpecialId = 100_001;

/** What everybody has to thank colleagues with. Its id is that of its owner. */
export const generalBudgetOf = ({ id }: Person): Budget => ({
  id,
  pot: 'toGive',
  name: 'Everyday thanks',
  description:
    'Yours to thank any colleague with, at any time. It grows on the first of each month.',
  ownerId: id,
  coOwnerIds: new Set(),
  awardIds: [],
  isAutomated: false,
});

export const isGeneral = ({ pot }: Budget) => pot === 'toGive';

export const isExpired = ({ period }: Pick<Budget, 'period'>) =>
  Boolean(period && new Date() > endOf(period.to));

const endOf = (day: string) => new Date(`${day}T23:59:59`);
