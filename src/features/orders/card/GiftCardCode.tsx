import { IonButton } from '@ionic/react';
import { copyOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { VoucherEntity } from '#/models/orders/records';
import { copyText } from '#/navigation/copyText';
import { Icon } from '#/views/art/Icon';
import styles from './GiftCardCode.module.css';
import { ResendMailButton } from './ResendMailButton';

interface GiftCardCodeProps {
  readonly card: VoucherEntity;
  readonly orderId: string;
  readonly onBack: () => void;
}

export function GiftCardCode({ card: { code, pin }, orderId, onBack }: GiftCardCodeProps) {
  return (
    <>
      <div className={styles.card}>
        <CopyRow label={text('gift_card_code')} value={code} copiedMessage={text('copy_code')} />
        {pin && (
          <CopyRow label={text('activation_pin')} value={pin} copiedMessage={text('copy_pin')} />
        )}
      </div>
      <ResendMailButton orderId={orderId} fill="solid" />
      <IonButton expand="block" fill="clear" onClick={onBack}>
        {text('back_to_order_details')}
      </IonButton>
    </>
  );
}

interface CopyRowProps {
  readonly label: string;
  readonly value: string;
  readonly copiedMessage: string;
}

/**
 * `translate="no"` keeps browsers from changing the code, or sending it to a translation service.
 */
const CopyRow = ({ label, value, copiedMessage }: CopyRowProps) => (
  <button type="button" className={styles.row} onClick={() => void copyText(value, copiedMessage)}>
    <span className={styles.label}>{label}</span>
    <bdi className={styles.value} translate="no">
      {value}
    </bdi>
    <Icon icon={copyOutline} className={styles.icon} />
  </button>
);
