import type { Person } from '../people/person';
import type { PointsAccount } from '../point-movement';

/**
 * Points to give away. The owner can share a budget with co-owners. Each of them has a separate
 * balance in the ledger.
 */
export interface Budget {
  readonly id: number;
  readonly account: PointsAccount;
  name: string;
  description: string;
  readonly ownerId: number;
  readonly coOwnerIds: Set<number>;
  /** Ids of the awards that the budget can pay for. */
  awardIds: readonly string[];
  /** The first and last day of the budget, such as "2024-03-05". Without a period, it never expires. */
  period?: { readonly from: string; readonly to: string };
  /** Whether the company refills the budget each month. Its owners can't request points then. */
  readonly isAutomated: boolean;
  /** Whether the budget belongs to the company, so that administrators can manage it, too. */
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

/** The decision on a request. 0 points mean that it was declined. */
interface BudgetAnswer {
  readonly points: number;
  readonly message: string;
  readonly at: Date;
}

export const firstSpecialId = 100_001;

/** Returns the budget from which a person thanks colleagues. It has the same id as the person. */
export const generalBudgetOf = ({ id }: Person): Budget => ({
  id,
  account: 'toGive',
  name: 'Everyday thanks',
  description:
    'Yours to thank any colleague with, at any time. It grows on the first of each month.',
  ownerId: id,
  coOwnerIds: new Set(),
  awardIds: [],
  isAutomated: true,
});

export const isGeneral = ({ account }: Budget) => account === 'toGive';

export const isExpired = ({ period }: Pick<Budget, 'period'>) =>
  Boolean(period && new Date() > endOf(period.to));

const endOf = (day: string) => new Date(`${day}T23:59:59`);
