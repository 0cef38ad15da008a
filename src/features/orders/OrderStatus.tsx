import type { OrderHistoryEntity } from '#/models/orders/records';
import { contrast } from '#/views/theme/contrast';
import styles from './OrderStatus.module.css';

/** How far an order is, in the store's own words and colours. */
export function OrderStatus({ order }: { readonly order: OrderHistoryEntity }) {
  if (!order.statusText) return null;
  return (
    <span className={styles.status} dir="auto" style={statusColors(order)}>
      {order.statusText}
    </span>
  );
}

/** The store means them for a light page; on a dark one the darker of the two is the ground. */
function statusColors({ statusColor: ink, statusColorBg: background }: OrderHistoryEntity) {
  // One colour without the other could not be read.
  if (!isColor(ink) || !isColor(background)) return undefined;
  const isGroundLighter = contrast(background, BLACK) > contrast(ink, BLACK);
  const [lighter, darker] = isGroundLighter ? [background, ink] : [ink, background];
  return {
    color: `light-dark(${ink}, ${lighter})`,
    background: `light-dark(${background}, ${darker})`,
  };
}

const BLACK = '#000000';

const isColor = (text: string) => /^#[\da-f]{6}$/i.test(text);
