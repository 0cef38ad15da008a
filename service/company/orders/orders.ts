/*
 * Holds a company's orders, starting with the sample orders, and lets people place new ones.
 * Placing an order checks the balance, stores the order and books its payment in the points
 * ledger, which the next balance check reads.
 */
import { type Company, companyArea } from '../company';
import type { Person } from '../people/person';
import { pointsLedger } from '../points';
import type { Random } from '../random';
import { RuleViolation } from '../rule-violation';
import { createGiftCards, getPayment, type Order } from './order';
import { createSampleOrders } from './sample-orders';
import type { Voucher } from './vouchers';

class Orders {
  private readonly orders: Order[];

  constructor(
    private readonly company: Company,
    private readonly random: Random,
  ) {
    // Copied, so that new orders don't end up in the array of sample orders.
    this.orders = [...createSampleOrders(company)];
  }

  /** Returns the orders of a person, newest first. */
  listFor(person: Person): readonly Order[] {
    return this.orders
      .filter(({ personId }) => personId === person.id)
      .sort((a, b) => b.placedAt.getTime() - a.placedAt.getTime());
  }

  /**
   * Finds an order of this person. Orders of others stay hidden, because they contain the codes of
   * gift cards.
   */
  find(person: Person, id: string): Order | undefined {
    return this.orders.find((order) => order.id === id && order.personId === person.id);
  }

  /**
   * Searches the orders of all people, unlike find, so the result may belong to somebody else.
   */
  findByCard(code: string): Order | undefined {
    return this.orders.find(({ cards }) => cards.some((card) => card.code === code));
  }

  placeOrder(person: Person, voucher: Voucher): Order {
    // The balance is checked before anything changes, so a refused order leaves neither an order
    // nor a payment.
    const points = pointsLedger(this.company);
    if (points.balance(person, 'earned') < voucher.points) {
      throw new RuleViolation(`You need ${voucher.points.toLocaleString('en')} points for that.`);
    }
    const newOrder = { voucher, quantity: 1, placedAt: new Date() };
    // The number continues after the sample orders: with 300 orders stored, the next is FH-104300.
    // This stays unique as long as no order is removed.
    const order: Order = {
      ...newOrder,
      id: `FH-${104_000 + this.orders.length}`,
      personId: person.id,
      isCancelled: false,
      cards: createGiftCards(newOrder, this.random),
    };
    this.orders.push(order);
    points.add(getPayment(order));
    return order;
  }
}

export const orders = companyArea('orders', (company, random) => new Orders(company, random));
