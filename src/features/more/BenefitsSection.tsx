/*
 * Shows two tiles that open the store and the coupons, or nothing at all, depending on two
 * permissions. Both are read before the decision, and each tile only hands its path to `openPath`.
 */
import { pricetags, storefront } from 'ionicons/icons';
import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { openPath } from '#/navigation/openPath';
import { Icon } from '#/views/art/Icon';
import { SectionHeading } from '#/views/small/SectionHeading';
import styles from './BenefitsSection.module.css';

/** Links to the store, for companies that have benefits but no rewards. */
export function BenefitsSection() {
  const hasRewards = useHasPermission('rewardStoreEntry');
  const hasBenefits = useHasPermission('benefitsEntry');
  // Having rewards hides the section even if the company has benefits too. Both hooks are called
  // above, because a short-circuited `useHasPermission` call would change the number of hooks
  // between renders.
  if (hasRewards || !hasBenefits) return null;
  return (
    <section>
      <SectionHeading title={text('benefits')} />
      <div className={styles.tiles}>
        <button
          type="button"
          className={styles.tile}
          data-tint={4}
          onClick={() => openPath('/superSaver')}
        >
          <Icon icon={storefront} />
          <span className={styles.label}>{text('super_saver_store')}</span>
        </button>
        <button
          type="button"
          className={styles.tile}
          data-tint={1}
          onClick={() => openPath('/couponsDeals')}
        >
          <Icon icon={pricetags} />
          <span className={styles.label}>{text('coupons_deals')}</span>
        </button>
      </div>
    </section>
  );
}
