import { area, type Company } from './company';
import { people } from './people/people';
import type { Person } from './people/person';
import { posts } from './posts/posts';

/** What one may spend in the store, or give to colleagues. */
export type Pot = 'earned' | 'toGive';

export interface Movement {
  readonly pot: Pot;
  readonly personId: number;
  /** Below zero when points leave the pot. */
  readonly amount: number;
  readonly reason: string;
  readonly at: Date;
}

/** Every point that ever moved. A balance is nothing but their sum. */
export class Ledger {
  constructor(private readonly movements: Movement[]) {}

  add(movement: Movement): void {
    this.movements.push(movement);
  }

  /** Newest first. */
  of(person: Person, pot: Pot): readonly Movement[] {
    return this.movements
      .filter((movement) => movement.personId === person.id && movement.pot === pot)
      .sort((a, b) => b.at.getTime() - a.at.getTime());
  }

  balance(person: Person, pot: Pot): number {
    return sum(this.of(person, pot));
  }

  /** What came in between two moments. */
  earned(person: Person, from: Date, until: Date): number {
    const isWithin = ({ amount, at }: Movement) => amount > 0 && at >= from && at < until;
    return sum(this.of(person, 'earned').filter(isWithin));
  }
}

const sum = (movements: readonly Movement[]) =>
  movements.reduce((total, { amount }) => total + amount, 0);

const allowance = { 'Super Admin': 2000, Manager: 1000, Employee: 300 };

export const ledger = area('ledger', (company) => {
  const staff = people(company);
  const allowances = monthStarts(company, 7).flatMap((at) =>
    staff.all.map(({ id, role }): Movement => {
      return { pot: 'toGive', personId: id, amount: allowance[role], reason: 'Allowance', at };
    }),
  );
  const gifts = posts(company).all.flatMap((post): Movement[] => {
    const { points = 0, authorId, people: thanked, kind, writtenAt: at } = post;
    if (points === 0) return [];
    const received = thanked.map((personId): Movement => {
      const reason = kind === 'awards' ? 'Award' : `Thanks from ${staff.get(authorId).fullName}`;
      return { pot: 'earned', personId, amount: points, reason, at };
    });
    // An award is paid by the company, a thank-you by whoever says it.
    if (kind === 'awards') return received;
    const amount = -points * thanked.length;
    return [...received, { pot: 'toGive', personId: authorId, amount, reason: 'Thanks given', at }];
  });
  return new Ledger([...allowances, ...gifts]);
});

/** The first days of the last months, the current one included. */
export function monthStarts({ founded }: Company, count: number): Date[] {
  return Array.from(
    { length: count },
    (_, back) => new Date(founded.getFullYear(), founded.getMonth() - back, 1),
  );
}
