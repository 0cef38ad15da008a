import { text } from '#/messages/text';
import type { ItemOrderEntity, OrderHistoryEntity } from '#/models/orders/records';
import { WorkButton } from '#/views/input/WorkButton';
import { priceText } from '../prices';
import styles from './GiftCards.module.css';
import { OpenGiftCard } from './OpenGiftCard';
import { ResendMail } from './ResendMail';
import { useGiftCard } from './useGiftCard';

interface GiftCardsProps {
  readonly order: OrderHistoryEntity;
  readonly item: ItemOrderEntity;
}

/** The values of an order's gift cards. An unlocked card replaces the list. */
export function GiftCards({ order: { orderId, status }, item }: GiftCardsProps) {
  const { card, show, hide, opening } = useGiftCard(orderId);
  if (card) return <OpenGiftCard card={card} orderId={orderId} onBack={hide} />;
  const areInApp = status === DELIVERED && item.vendorId === CARD_VENDOR;
  return (
    <>
      <ul className={styles.list}>
        {Array.from({ length: item.quantity }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: its place is all that tells a card from others
          <li key={place} className={styles.row}>
            <span className={styles.worth}>
              {text('gift_worth')}{' '}
              <bdi className={styles.amount}>
                {priceText(item.productCurrency, item.denomination)}
              </bdi>
            </span>
            {areInApp && (
              <WorkButton size="small" isRunning={opening === place} onClick={() => show(place)}>
                {text('view_gift_card')}
              </WorkButton>
            )}
          </li>
        ))}
      </ul>
      {areInApp && <ResendMail orderId={orderId} fill="outline" />}
    </>
  );
}

const DELIVERED = 2;
/** Its cards can be read in the app; those of others come some other way. */
const CARD_VENDOR = 1;
