/** The balances of a person: points to spend in the store, points to give, and a share of each budget. */
export type PointsAccount = 'earned' | 'toGive' | `budget-${number}`;

export interface PointMovement {
  readonly account: PointsAccount;
  readonly personId: number;
  /** Negative if points are removed. */
  readonly amount: number;
  readonly reason: string;
  readonly at: Date;
}

export const sumPoints = (movements: readonly PointMovement[]) =>
  movements.reduce((total, { amount }) => total + amount, 0);
