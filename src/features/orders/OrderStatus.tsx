import type { OrderHistoryEntity } from '#/models/orders/records';
import { contrast } from '#/views/theme/contrast';
import styles from './OrderStatus.module.css';

/** How far an order is, in the store's own words and colours. */
export function OrderStatus({ order }: { readonly order: OrderHistoryEntity }) {
  if (!order.statusText) return null;
  return (
    <span className={styles.status} dir="auto" style={coloursOf(order)}>
      {order.statusText}
    </span>
  );
}

/** The store means them for a light page; on a dark one the darker of the two is the ground. */
function coloursOf({ statusColor: ink, statusColorBg: ground }: OrderHistoryEntity) {
  // One colour without the other could not be read.
  if (!isColor(ink) || !isColor(ground)) return undefined;
  const isGroundLighter = contrast(ground, BLACK) > contrast(ink, BLACK);
  const [lighter, darker] = isGroundLighter ? [ground, ink] : [ink, ground];
  return {
    color: `light-dark(${ink}, ${lighter})`,
    background: `light-dark(${ground}, ${darker})`,
  };
}

const BLACK = '#000000';

const isColor = (text: string) => /^#[\da-f]{6}$/i.test(text);
