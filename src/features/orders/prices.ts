import { text } from '#/messages/text';
import type { ItemOrderEntity, OrderHistoryEntity } from '#/models/orders/records';

/** Formats an amount with at least one decimal: 500.0 and 12.25. */
export const amountText = (amount: number) =>
  Number.isInteger(amount) ? amount.toFixed(1) : String(amount);

/** Returns "GBP 500.0". The store may send the currency in lowercase. */
export const priceText = (currency: string, amount: number) =>
  `${currency.toUpperCase()} ${amountText(amount)}`.trim();

const CANCELLED = 3;

/**
 * Returns the points that an order has cost. Cancelled orders cost nothing, because the points were
 * refunded.
 */
export const pointsText = ({ status, userPointsRedeemed }: OrderHistoryEntity) =>
  status === CANCELLED ? '0' : amountText(userPointsRedeemed);

export function discountText(item: ItemOrderEntity): string {
  const { customerDiscountPercent: discount, customerTaxesPercent: surcharge } = item;
  if (discount > 0) return `${amountText(discount)} ${text('per_off')}`;
  return surcharge > 0 ? `${amountText(surcharge)} ${text('per_surcharge')}` : '';
}
