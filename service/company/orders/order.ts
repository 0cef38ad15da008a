/*
 * Defines an order and the rules that follow from it: its price, its state, the point movement
 * that pays for it and its gift cards. State and price are derived on demand, so no stored status
 * has to be updated.
 */
import type { PointMovement } from '../point-movement';
import type { Random } from '../random';
import type { Voucher } from './vouchers';

interface GiftCard {
  readonly code: string;
  readonly pin: string;
  readonly validUntil: Date;
}

export interface Order {
  readonly id: string;
  readonly personId: number;
  readonly voucher: Voucher;
  readonly quantity: number;
  readonly placedAt: Date;
  /** A cancelled order costs no points. */
  readonly isCancelled: boolean;
  readonly cards: readonly GiftCard[];
}

export const getOrderPrice = ({ voucher, quantity, isCancelled }: Order) =>
  isCancelled ? 0 : voucher.points * quantity;

/** Parcels arrive after three days, gift cards immediately. */
export function getOrderState({
  isCancelled,
  voucher,
  placedAt,
}: Order): 'sent' | 'done' | 'cancelled' {
  if (isCancelled) return 'cancelled';
  // A parcel placed two days ago is "sent"; from exactly three days on it is "done".
  const isSent = voucher.form === 'parcel' && Date.now() - placedAt.getTime() < 3 * 86_400_000;
  return isSent ? 'sent' : 'done';
}

/**
 * The amount is negative because it leaves the account: two vouchers at 900 points give -1800.
 */
export const getPayment = (order: Order): PointMovement => ({
  account: 'earned',
  personId: order.personId,
  amount: -getOrderPrice(order),
  reason: `Order ${order.id}: ${order.voucher.name}`,
  at: order.placedAt,
});

type OrderInput = Pick<Order, 'voucher' | 'quantity' | 'placedAt'>;

export function createGiftCards(
  { voucher, quantity, placedAt }: OrderInput,
  random: Random,
): GiftCard[] {
  const validUntil = new Date(placedAt);
  validUntil.setFullYear(validUntil.getFullYear() + 1);
  // Creates one card per voucher ordered, each with its own code and PIN, and none for parcels.
  return Array.from({ length: voucher.form === 'parcel' ? 0 : quantity }, () => {
    const code = [4, 4, 4].map((length) => random.hex(length).toUpperCase()).join('-');
    return { code, pin: String(random.between(1000, 9999)), validUntil };
  });
}
