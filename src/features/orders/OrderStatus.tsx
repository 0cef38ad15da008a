import type { OrderHistoryEntity } from '#/models/orders/records';
import styles from './OrderStatus.module.css';

/** How far an order is, in the store's own words and colours. */
export function OrderStatus({ order }: { readonly order: OrderHistoryEntity }) {
  const [color, background] = [order.statusColor, order.statusColorBg];
  if (!order.statusText) return null;
  return (
    <span
      className={styles.status}
      dir="auto"
      // One colour without the other could not be read.
      style={isColor(color) && isColor(background) ? { color, background } : undefined}
    >
      {order.statusText}
    </span>
  );
}

const isColor = (text: string) => /^#[\da-f]{6}$/i.test(text);
