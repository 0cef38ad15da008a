/*
 * Keeps the points of a company as a list of movements and derives each balance from it. The
 * ledger starts with monthly allowances, earned points, sample budgets and the payments for sample
 * orders, and later changes are appended. No total is stored, so a balance can't drift away from
 * its history.
 */
import { createSampleBudgets } from './budgets/sample-budgets';
import { type Company, companyArea } from './company';
import { earnedPoints } from './earned-points';
import { monthStarts } from './month-starts';
import { getOrderPrice, getPayment } from './orders/order';
import { createSampleOrders } from './orders/sample-orders';
import { people } from './people/people';
import type { Person } from './people/person';
import { type PointMovement, type PointsAccount, sumPoints } from './point-movement';

/** Stores all movements of points. Each balance is the sum of its movements. */
class PointsLedger {
  constructor(private readonly movements: PointMovement[]) {}

  /**
   * The ledger sets the time itself, so callers can't date a movement back.
   */
  add(movement: Omit<PointMovement, 'at'>): void {
    this.movements.push({ ...movement, at: new Date() });
  }

  /** Returns the movements of one balance, newest first. */
  listMovements(person: Person, account: PointsAccount): readonly PointMovement[] {
    // `filter` returns a new array, so sorting it leaves the stored order alone.
    return this.movements
      .filter((movement) => movement.personId === person.id && movement.account === account)
      .sort((a, b) => b.at.getTime() - a.at.getTime());
  }

  balance(person: Person, account: PointsAccount): number {
    return sumPoints(this.listMovements(person, account));
  }

  countEarnedPoints(person: Person, from: Date, until: Date): number {
    // The end is exclusive, so adjoining periods don't count a movement twice. Negative amounts
    // are skipped: after +50 and -20, the result is 50, while the balance is 30.
    const isWithin = ({ amount, at }: PointMovement) => amount > 0 && at >= from && at < until;
    return sumPoints(this.listMovements(person, 'earned').filter(isWithin));
  }
}

export const pointsLedger = companyArea(
  'ledger',
  (company) =>
    new PointsLedger([
      ...createAllowances(company),
      ...earnedPoints(company),
      ...createSampleBudgets(company).movements,
      ...createSampleOrders(company)
        .filter((order) => getOrderPrice(order) > 0)
        .map(getPayment),
    ]),
);

const MONTHLY_ALLOWANCE = { 'Super Admin': 2000, Manager: 1000, Employee: 300 };

/**
 * Returns the points that people get for thanking others, on the first day of each month and on
 * their first day at work.
 */
function createAllowances(company: Company): PointMovement[] {
  const starts = monthStarts(company, 7).reverse();
  return people(company).all.flatMap(({ id, role, joined }) => {
    // `findLast` needs the oldest month first. Somebody who joined on 15 March matches 1 March, so
    // that month counts too. Without a match, all months after the joining date count.
    const joinedAt = starts.findLast((start) => start <= joined);
    return starts
      .filter((start) => start >= (joinedAt ?? joined))
      .map((start): PointMovement => {
        // Moves the first allowance from 1 March to 15 March in that example. Later ones stay on
        // the first of the month.
        const date = new Date(Math.max(start.getTime(), joined.getTime()));
        return {
          account: 'toGive',
          personId: id,
          amount: MONTHLY_ALLOWANCE[role],
          reason: 'Allowance',
          at: date,
        };
      });
  });
}
