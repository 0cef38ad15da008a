import { chatboxEllipsesOutline, helpBuoyOutline } from 'ionicons/icons';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { appInfoService } from '#/core/config/appInfoService';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { InfoRow } from '#/views/small/InfoRow';
import styles from './HelpPage.module.css';
import { supportRequestAddress, supportSiteAddress } from './supportAddresses';

/** The app's version, and how to reach the support. */
export function HelpPage() {
  const { version } = appInfoService().packageInfo;
  return (
    <AppScaffold title={text('help_center')}>
      <div className={styles.app}>
        <AppLogo size={72} />
        <p className={styles.version}>{`${text('version')} ${version}`}</p>
      </div>
      <div className={styles.ways}>
        <InfoRow
          icon={helpBuoyOutline}
          label={text('support_centre')}
          onPress={() => openBrowserUrl(supportSiteAddress())}
          isOutside
        />
        <InfoRow
          icon={chatboxEllipsesOutline}
          label={text('contact_us')}
          onPress={() => openBrowserUrl(supportRequestAddress())}
          isOutside
        />
      </div>
    </AppScaffold>
  );
}
