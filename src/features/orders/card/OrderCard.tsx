import { text } from '#/messages/text';
import type { OrderHistoryEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { websiteRoute } from '#/navigation/websiteRoute';
import { formatServerDate } from '#/views/format/dates';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { InlineLinkButton } from '#/views/small/InlineLinkButton';
import { OrderStatus } from '../OrderStatus';
import { orderPictureUrl } from '../orderPictureUrl';
import { GiftCards } from './GiftCards';
import styles from './OrderCard.module.css';

interface OrderCardProps {
  readonly order: OrderHistoryEntity;
  readonly close: CloseFunction;
}

export function OrderCard({ order, close }: OrderCardProps) {
  const [item] = order.items;
  const openVoucherPage = (path: string) => {
    if (close()) void appNavigator().push(websiteRoute(path));
  };
  return (
    <article className={styles.card}>
      <span className={styles.details}>
        {formatServerDate(order.orderCreationDate, 'dd MMM , yyyy')} | {text('order_id')}:{' '}
        <bdi className={styles.id}>{order.orderId}</bdi>
      </span>
      <NetworkImageView source={orderPictureUrl(order)} height={150} className={styles.picture} />
      <div className={styles.heading}>
        <h2 className={styles.name} dir="auto">
          {item?.name}
        </h2>
        <OrderStatus order={order} />
      </div>
      {item?.productPath && (
        <InlineLinkButton className={styles.link} onClick={() => openVoucherPage(item.productPath)}>
          {text('go_to_voucher_page')}
        </InlineLinkButton>
      )}
      {item && <GiftCards order={order} item={item} />}
    </article>
  );
}
