import { openOutline } from 'ionicons/icons';
import { wholeAddress } from '#/core/addresses/openableAddress';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import type { QuicklinkData } from '#/models/home/records';
import { Icon } from '#/views/art/Icon';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './QuickLinkRow.module.css';

export function QuickLinkRow({ link }: { readonly link: QuicklinkData }) {
  const open = () => openBrowserUrl(wholeAddress(link.linkUrl)?.href ?? '');
  const description = link.linkDescription.trim();
  return (
    <button type="button" className={styles.row} onClick={open}>
      <NetworkImageView
        source={link.linkImage}
        width={26}
        height={26}
        fit="contain"
        className={styles.picture}
      />
      <span className={styles.texts}>
        <bdi className={styles.name}>{link.linkName.trim()}</bdi>
        {description && <bdi className={styles.description}>{description}</bdi>}
      </span>
      <Icon className={styles.open} icon={openOutline} flipRtl />
    </button>
  );
}
