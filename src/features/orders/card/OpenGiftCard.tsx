import { IonButton } from '@ionic/react';
import { copyOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { VoucherEntity } from '#/models/orders/records';
import { copyText } from '#/navigation/copyText';
import { Icon } from '#/views/art/Icon';
import styles from './OpenGiftCard.module.css';
import { ResendMail } from './ResendMail';

interface OpenGiftCardProps {
  readonly card: VoucherEntity;
  readonly orderId: string;
  readonly onBack: () => void;
}

/** The code and the PIN of a gift card. A press on either copies it. */
export function OpenGiftCard({ card: { code, pin }, orderId, onBack }: OpenGiftCardProps) {
  return (
    <>
      <div className={styles.card}>
        <CopyRow label={text('gift_card_code')} value={code} told={text('copy_code')} />
        {pin && <CopyRow label={text('activation_pin')} value={pin} told={text('copy_pin')} />}
      </div>
      <ResendMail orderId={orderId} fill="solid" />
      <IonButton expand="block" fill="clear" onClick={onBack}>
        {text('back_to_order_details')}
      </IonButton>
    </>
  );
}

interface CopyRowProps {
  readonly label: string;
  readonly value: string;
  readonly told: string;
}

/** A browser that translates the page sends its words away, and would change those of a code. */
const CopyRow = ({ label, value, told }: CopyRowProps) => (
  <button type="button" className={styles.row} onClick={() => void copyText(value, told)}>
    <span className={styles.label}>{label}</span>
    <bdi className={styles.value} translate="no">
      {value}
    </bdi>
    <Icon icon={copyOutline} className={styles.sign} />
  </button>
);
