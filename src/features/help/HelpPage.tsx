/*
 * Shows the app's logo and version, with two rows below that open the support website and its form
 * for new requests in the browser. The page has no state.
 */
import { chatboxEllipsesOutline, helpBuoyOutline } from 'ionicons/icons';
import { appInfoService } from '#/core/config/appInfoService';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { InfoRow } from '#/views/small/InfoRow';
import styles from './HelpPage.module.css';
import { supportRequestUrl, supportSiteUrl } from './supportUrls';

export function HelpPage() {
  // The version comes from the app's package info, so it needs no update here for a release. The
  // support URLs are built when a row is pressed, not on render, so a `helpCenterUrl` that arrives
  // while the page is open still counts.
  const { version } = appInfoService().packageInfo;
  return (
    <AppScaffold title={text('help_center')}>
      <div className={styles.app}>
        <AppLogo size={72} />
        <p className={styles.version}>{`${text('version')} ${version}`}</p>
      </div>
      <div className={styles.links}>
        <InfoRow
          icon={helpBuoyOutline}
          label={text('support_centre')}
          onPress={() => openBrowserUrl(supportSiteUrl())}
          isExternal
        />
        <InfoRow
          icon={chatboxEllipsesOutline}
          label={text('contact_us')}
          onPress={() => openBrowserUrl(supportRequestUrl())}
          isExternal
        />
      </div>
    </AppScaffold>
  );
}
