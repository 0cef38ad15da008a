import { text } from '#/messages/text';
import type { ItemOrderEntity, OrderHistoryEntity } from '#/models/orders/records';

/** Amounts of the store always have decimals: 500.0 and 12.25. */
export const amountText = (amount: number) =>
  Number.isInteger(amount) ? amount.toFixed(1) : String(amount);

/** "GBP 500.0", however the store writes the currency. */
export const priceText = (currency: string, amount: number) =>
  `${currency.toUpperCase()} ${amountText(amount)}`.trim();

const CANCELLED = 3;

/** The points that an order has cost: those of a cancelled one have come back. */
export const pointsText = ({ status, userPointsRedeemed }: OrderHistoryEntity) =>
  status === CANCELLED ? '0' : amountText(userPointsRedeemed);

/** By how much the price is not what the product is worth. */
export function discountText(item: ItemOrderEntity): string {
  const { customerDiscountPercent: discount, customerTaxesPercent: surcharge } = item;
  if (discount > 0) return `${amountText(discount)} ${text('per_off')}`;
  return surcharge > 0 ? `${amountText(surcharge)} ${text('per_surcharge')}` : '';
}
