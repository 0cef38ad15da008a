/*
 * Invents a plausible order history for each person. The first pass spends up to 70 percent of the
 * points a person had earned before the last quarter, and the second adds an anniversary gift for
 * longer-serving staff. Cards are created last, once voucher, quantity and date are fixed.
 */
import { companyArea, daysBeforeStart } from '../company';
import { earnedPoints } from '../earned-points';
import { people } from '../people/people';
import { sumPoints } from '../point-movement';
import { createGiftCards, getOrderPrice, type Order } from './order';
import { anniversaryVoucher, vouchers } from './vouchers';

/** Creates sample orders of the last three months. They only use points that were earned before. */
export const createSampleOrders = companyArea(
  'past orders',
  (company, random): readonly Order[] => {
    const quarter = daysBeforeStart(company, 91);
    const earlierPoints = earnedPoints(company).filter(
      ({ account, at }) => account === 'earned' && at < quarter,
    );
    const orders: Order[] = [];
    for (const { id: personId } of people(company).all) {
      // Leave some points to spend.
      let remainingPoints =
        0.7 * sumPoints(earlierPoints.filter((movement) => movement.personId === personId));
      const count = random.between(2, 5);
      // With 3000 points earned, 2100 may be spent. Two cinema vouchers at 900 leave 300, which
      // then only suffices for the tree at 100.
      for (let index = 0; index < count; index++) {
        // The first order is always a gift card.
        const affordableVouchers = vouchers.filter(
          ({ points, form }) => points <= remainingPoints && (index > 0 || form === 'card'),
        );
        // The cheapest card costs 500 points, so somebody with less to spend gets no random orders
        // at all, although the tree would be affordable.
        if (affordableVouchers.length === 0) break;
        const voucher = random.pick(affordableVouchers);
        const placedAt = daysBeforeStart(
          company,
          index === 1 ? random.next() * 4 : random.between(5, 90),
        );
        const order: Order = {
          id: `FH-${104_000 + orders.length}`,
          personId,
          voucher,
          quantity: 2 * voucher.points <= remainingPoints && random.hasChance(0.3) ? 2 : 1,
          placedAt,
          isCancelled: index > 0 && random.hasChance(0.1),
          cards: [],
        };
        // A cancelled order has a price of 0 and leaves the budget untouched.
        remainingPoints -= getOrderPrice(order);
        orders.push({ ...order, cards: createGiftCards(order, random) });
      }
    }
    for (const { id: personId, joined } of people(company).all) {
      // Skips everybody who joined less than three years before the start. The gift costs no
      // points, so it needs no budget check.
      if (joined > daysBeforeStart(company, 3 * 365)) continue;
      const input = {
        voucher: anniversaryVoucher,
        quantity: 2,
        placedAt: daysBeforeStart(company, 120),
      };
      const id = `FH-${104_000 + orders.length}`;
      const cards = createGiftCards(input, random);
      orders.push({ ...input, id, personId, isCancelled: false, cards });
    }
    return orders;
  },
);
