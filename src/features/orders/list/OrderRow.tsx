import { bagHandle } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OrderHistoryEntity } from '#/models/orders/records';
import { Icon } from '#/views/art/Icon';
import { formatServerDate } from '#/views/format/dates';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { OrderStatus } from '../OrderStatus';
import { orderPictureUrl } from '../orderPictureUrl';
import { amountText, discountText, pointsText, priceText } from '../prices';
import styles from './OrderRow.module.css';

interface OrderRowProps {
  readonly order: OrderHistoryEntity;
  readonly isSearchResult?: boolean;
  readonly onPress: () => void;
}

/** Shows an order by its first product. Most orders have only one. */
export function OrderRow({ order, isSearchResult = false, onPress }: OrderRowProps) {
  const { orderId, orderCreationDate, items } = order;
  const [item] = items;
  const day = formatServerDate(orderCreationDate);
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      <NetworkImageView
        source={orderPictureUrl(order)}
        width={70}
        height={70}
        className={styles.picture}
      />
      <span className={styles.about}>
        <span className={styles.details}>
          {day && (
            <>
              <span>{day}</span>
              <span>|</span>
            </>
          )}
          <span>
            {isSearchResult ? 'Order ID' : text('order_id')}:<bdi>{orderId}</bdi>
          </span>
        </span>
        <span className={styles.product}>
          <span className={styles.what}>
            <bdi className={styles.name}>{item?.name}</bdi>
            {item && (
              <span className={styles.price}>
                <bdi>
                  {priceText(item.productCurrency, item.productPricing)}
                  {item.quantity > 0 && ` X ${item.quantity}`}
                </bdi>
                {!isSearchResult && <span className={styles.discount}>{discountText(item)}</span>}
              </span>
            )}
          </span>
          <span className={styles.paid}>
            <span className={styles.points}>
              <Icon icon={bagHandle} className={styles.icon} />
              {isSearchResult ? amountText(item?.denomination ?? 0) : pointsText(order)}
            </span>
            <bdi>+{priceText(item?.productCurrency ?? '', order.userPaid)}</bdi>
          </span>
        </span>
        <OrderStatus order={order} />
      </span>
    </button>
  );
}
