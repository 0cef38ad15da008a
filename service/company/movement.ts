/** The balances of a person: points to spend in the store, points to give, and a share of each budget. */
export type Pot = 'earned' | 'toGive' | `budget-${number}`;

export interface Movement {
  readonly pot: Pot;
  readonly personId: number;
  /** Negative if points are removed. */
  readonly amount: number;
  readonly reason: string;
  readonly at: Date;
}

export const sum = (movements: readonly Movement[]) =>
  movements.reduce((total, { amount }) => total + amount, 0);
