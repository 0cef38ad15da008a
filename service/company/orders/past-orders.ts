/*
 * Generates past orders in two passes: random ones for each person within a budget of earned
 * points, then a present for people who have been there for at least three years. Both passes
 * append to one array, whose length supplies the next order number.
 */
import { area, daysBefore } from '../company';
import { income } from '../income';
import { sum } from '../movement';
import { people } from '../people/people';
import { issueCards, type Order, priceOf } from './order';
import { present, vouchers } from './vouchers';

/** Creates sample orders of the last three months. They only use points that were earned before. */
export const pastOrders = area('past orders', (company, random): readonly Order[] => {
  // Orders of the first pass are at most 90 days old, so points earned before this date were there
  // in time to pay for them.
  const quarter = daysBefore(company, 91);
  const earlier = income(company).filter(({ pot, at }) => pot === 'earned' && at < quarter);
  const orders: Order[] = [];
  for (const { id: personId } of people(company).all) {
    // Leave some points to spend.
    let left = 0.7 * sum(earlier.filter((movement) => movement.personId === personId));
    const count = random.between(2, 5);
    for (let index = 0; index < count; index++) {
      // The first order is always a gift card.
      const affordable = vouchers.filter(
        ({ points, form }) => points <= left && (index > 0 || form === 'card'),
      );
      if (affordable.length === 0) break;
      const voucher = random.pick(affordable);
      // The second order gets a much more recent date than the others, so the array isn't sorted
      // by time.
      const placedAt = daysBefore(company, index === 1 ? random.next() * 4 : random.between(5, 90));
      const order: Order = {
        id: `FH-${104_000 + orders.length}`,
        personId,
        voucher,
        quantity: 2 * voucher.points <= left && random.chance(0.3) ? 2 : 1,
        placedAt,
        isCancelled: index > 0 && random.chance(0.1),
        cards: [],
      };
      // The price is subtracted before the next round, which chooses only from what is left.
      left -= priceOf(order);
      orders.push({ ...order, cards: issueCards(order, random) });
    }
  }
  for (const { id: personId, joined } of people(company).all) {
    if (joined > daysBefore(company, 3 * 365)) continue;
    const given = { voucher: present, quantity: 2, placedAt: daysBefore(company, 120) };
    const id = `FH-${104_000 + orders.length}`;
    const cards = issueCards(given, random);
    orders.push({ ...given, id, personId, isCancelled: false, cards });
  }
  return orders;
});
