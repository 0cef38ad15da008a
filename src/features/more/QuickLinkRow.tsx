/*
 * Shows a quick link as a row that opens its address in the browser. The address goes through
 * `safeTypedUrl` first, at the time of the press; if that yields nothing, the fallback still gives
 * `openBrowserUrl` a string.
 */
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { safeTypedUrl } from '#/core/urls/safeUrl';
import type { QuicklinkData } from '#/models/home/records';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { InfoRow } from '#/views/small/InfoRow';
import styles from './QuickLinkRow.module.css';

export const QuickLinkRow = ({ link }: { readonly link: QuicklinkData }) => (
  <InfoRow
    icon={
      <NetworkImageView
        source={link.linkImage}
        width={26}
        height={26}
        fit="contain"
        className={styles.picture}
      />
    }
    label={link.linkName.trim()}
    note={link.linkDescription.trim()}
    onPress={() => openBrowserUrl(safeTypedUrl(link.linkUrl)?.href ?? '')}
    isExternal
    isTruncated
  />
);
