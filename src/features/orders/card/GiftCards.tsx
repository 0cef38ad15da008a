import { text } from '#/messages/text';
import type { ItemOrderEntity, OrderHistoryEntity } from '#/models/orders/records';
import { LoadingButton } from '#/views/input/LoadingButton';
import { priceText } from '../prices';
import { GiftCardCode } from './GiftCardCode';
import styles from './GiftCards.module.css';
import { ResendMailButton } from './ResendMailButton';
import { useGiftCard } from './useGiftCard';

interface GiftCardsProps {
  readonly order: OrderHistoryEntity;
  readonly item: ItemOrderEntity;
}

/** Lists the gift cards of an order. An unlocked card replaces the list. */
export function GiftCards({ order: { orderId, status }, item }: GiftCardsProps) {
  const { card, show, hide, opening } = useGiftCard(orderId);
  if (card) return <GiftCardCode card={card} orderId={orderId} onBack={hide} />;
  const canBeShown = status === DELIVERED && item.vendorId === CARD_VENDOR;
  return (
    <>
      <ul className={styles.list}>
        {Array.from({ length: item.quantity }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the cards have no id
          <li key={index} className={styles.row}>
            <span className={styles.worth}>
              {text('gift_worth')}{' '}
              <bdi className={styles.amount}>
                {priceText(item.productCurrency, item.denomination)}
              </bdi>
            </span>
            {canBeShown && (
              <LoadingButton size="small" isLoading={opening === index} onClick={() => show(index)}>
                {text('view_gift_card')}
              </LoadingButton>
            )}
          </li>
        ))}
      </ul>
      {canBeShown && <ResendMailButton orderId={orderId} fill="outline" />}
    </>
  );
}

const DELIVERED = 2;
/** The vendor whose gift cards can be shown in the app. */
const CARD_VENDOR = 1;
