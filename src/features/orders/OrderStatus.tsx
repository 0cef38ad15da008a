import type { OrderHistoryEntity } from '#/models/orders/records';
import { contrast } from '#/views/theme/contrast';
import styles from './OrderStatus.module.css';

export function OrderStatus({ order }: { readonly order: OrderHistoryEntity }) {
  if (!order.statusText) return null;
  return (
    <span className={styles.status} dir="auto" style={statusColors(order)}>
      {order.statusText}
    </span>
  );
}

/**
 * The store's colors are made for light mode. In dark mode, the darker one becomes the background.
 */
function statusColors({ statusColor: textColor, statusColorBg: background }: OrderHistoryEntity) {
  // Use both colors or none, because a single one might be illegible.
  if (!isColor(textColor) || !isColor(background)) return undefined;
  const isBackgroundLighter = contrast(background, BLACK) > contrast(textColor, BLACK);
  const [lighter, darker] = isBackgroundLighter ? [background, textColor] : [textColor, background];
  return {
    color: `light-dark(${textColor}, ${lighter})`,
    background: `light-dark(${background}, ${darker})`,
  };
}

const BLACK = '#000000';

const isColor = (text: string) => /^#[\da-f]{6}$/i.test(text);
