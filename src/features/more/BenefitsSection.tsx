import { pricetagsOutline, storefrontOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { openPath } from '#/navigation/openPath';
import { InfoRow } from '#/views/small/InfoRow';
import { SectionHeading } from '#/views/small/SectionHeading';
import card from '#/views/theme/card.module.css';

/** The ways into the store, for companies that have benefits but no rewards to redeem. */
export function BenefitsSection() {
  const hasRewards = useMay('rewardStoreEntry');
  const hasBenefits = useMay('benefitsEntry');
  if (hasRewards || !hasBenefits) return null;
  return (
    <section>
      <SectionHeading title={text('benefits')} />
      <div className={card.rows}>
        <InfoRow
          icon={storefrontOutline}
          label={text('super_saver_store')}
          onPress={() => openPath('/superSaver')}
          isOutside
        />
        <InfoRow
          icon={pricetagsOutline}
          label={text('coupons_deals')}
          onPress={() => openPath('/couponsDeals')}
          isOutside
        />
      </div>
    </section>
  );
}
