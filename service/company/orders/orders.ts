import { area, type Company } from '../company';
import { NotPossible } from '../not-possible';
import type { Person } from '../people/person';
import { ledger } from '../points';
import type { Random } from '../random';
import { issueCards, type Order, paymentOf } from './order';
import { pastOrders } from './past-orders';
import type { Voucher } from './vouchers';

class Orders {
  private readonly orders: Order[];

  constructor(
    private readonly company: Company,
    private readonly random: Random,
  ) {
    this.orders = [...pastOrders(company)];
  }

  /** Returns the orders of a person, newest first. */
  of(person: Person): readonly Order[] {
    return this.orders
      .filter(({ personId }) => personId === person.id)
      .sort((a, b) => b.placedAt.getTime() - a.placedAt.getTime());
  }

  /** Only finds the person's own orders, because they contain the codes of gift cards. */
  find(person: Person, id: string): Order | undefined {
    return this.orders.find((order) => order.id === id && order.personId === person.id);
  }

  withCard(code: string): Order | undefined {
    return this.orders.find(({ cards }) => cards.some((card) => card.code === code));
  }

  place(person: Person, voucher: Voucher): Order {
    const points = ledger(this.company);
    if (points.balance(person, 'earned') < voucher.points) {
      throw new NotPossible(`You need ${voucher.points.toLocaleString('en')} points for that.`);
    }
    const placed = { voucher, quantity: 1, placedAt: new Date() };
    const order: Order = {
      ...placed,
      id: `FH-${104_000 + this.orders.length}`,
      personId: person.id,
      isCancelled: false,
      cards: issueCards(placed, this.random),
    };
    this.orders.push(order);
    points.add(paymentOf(order));
    return order;
  }
}

export const orders = area('orders', (company, random) => new Orders(company, random));
