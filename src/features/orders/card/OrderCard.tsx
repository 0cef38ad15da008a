import { text } from '#/messages/text';
import type { OrderHistoryEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';
import { websitePage } from '#/navigation/websitePage';
import { formatServerDate } from '#/views/format/dates';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { OnwardButton } from '#/views/small/OnwardButton';
import { OrderStatus } from '../OrderStatus';
import { pictureOf } from '../pictureOf';
import { GiftCards } from './GiftCards';
import styles from './OrderCard.module.css';

interface OrderCardProps {
  readonly order: OrderHistoryEntity;
  readonly close: Close;
}

export function OrderCard({ order, close }: OrderCardProps) {
  const [item] = order.items;
  const openVoucherPage = (path: string) => {
    if (close()) void appNavigator().push(websitePage(path));
  };
  return (
    <article className={styles.card}>
      <span className={styles.details}>
        {formatServerDate(order.orderCreationDate, 'dd MMM , yyyy')} | {text('order_id')}:{' '}
        <bdi className={styles.id}>{order.orderId}</bdi>
      </span>
      <NetworkImageView source={pictureOf(order)} height={150} className={styles.picture} />
      <div className={styles.heading}>
        <h2 className={styles.name} dir="auto">
          {item?.name}
        </h2>
        <OrderStatus order={order} />
      </div>
      {item?.productPath && (
        <OnwardButton className={styles.link} onClick={() => openVoucherPage(item.productPath)}>
          {text('go_to_voucher_page')}
        </OnwardButton>
      )}
      {item && <GiftCards order={order} item={item} />}
    </article>
  );
}
