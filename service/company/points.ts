import { firstBudgets } from './budgets/first-budgets';
import { area, type Company } from './company';
import { income } from './income';
import { monthStarts } from './months';
import { type Movement, type Pot, sum } from './movement';
import { paymentOf, priceOf } from './orders/order';
import { pastOrders } from './orders/past-orders';
import { people } from './people/people';
import type { Person } from './people/person';

/** Stores all transactions of points. Each balance is the sum of its transactions. */
class Ledger {
  constructor(private readonly movements: Movement[]) {}

  add(movement: Omit<Movement, 'at'>): void {
    this.movements.push({ ...movement, at: new Date() });
  }

  /** Returns the transactions of one balance, newest first. */
  of(person: Person, pot: Pot): readonly Movement[] {
    return this.movements
      .filter((movement) => movement.personId === person.id && movement.pot === pot)
      .sort((a, b) => b.at.getTime() - a.at.getTime());
  }

  balance(person: Person, pot: Pot): number {
    return sum(this.of(person, pot));
  }

  earned(person: Person, from: Date, until: Date): number {
    const isWithin = ({ amount, at }: Movement) => amount > 0 && at >= from && at < until;
    return sum(this.of(person, 'earned').filter(isWithin));
  }
}

export const ledger = area(
  'ledger',
  (company) =>
    new Ledger([
      ...allowances(company),
      ...income(company),
      ...firstBudgets(company).movements,
      ...pastOrders(company)
        .filter((order) => priceOf(order) > 0)
        .map(paymentOf),
    ]),
);

const allowance = { 'Super Admin': 2000, Manager: 1000, Employee: 300 };

/**
 * Returns the points that people get for thanking others, on the first day of each month and on
 * their first day at work.
 */
function allowances(company: Company): Movement[] {
  const starts = monthStarts(company, 7).reverse();
  return people(company).all.flatMap(({ id, role, joined }) => {
    const joinedAt = starts.findLast((start) => start <= joined);
    return starts
      .filter((start) => start >= (joinedAt ?? joined))
      .map((start): Movement => {
        const at = new Date(Math.max(start.getTime(), joined.getTime()));
        return { pot: 'toGive', personId: id, amount: allowance[role], reason: 'Allowance', at };
      });
  });
}
