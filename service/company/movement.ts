/** Where points lie: what one may spend in the store, what one may give, and one's share of a budget. */
export type Pot = 'earned' | 'toGive' | `budget-${number}`;

export interface Movement {
  readonly pot: Pot;
  readonly personId: number;
  /** Below zero when points leave the pot. */
  readonly amount: number;
  readonly reason: string;
  readonly at: Date;
}

export const sum = (movements: readonly Movement[]) =>
  movements.reduce((total, { amount }) => total + amount, 0);
