import { IonIcon } from '@ionic/react';
import { chevronForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { QuicklinkData } from '#/models/home/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import styles from './FirstQuickLinks.module.css';
import { QuickLinkRow } from './QuickLinkRow';

const SHOWN = 3;

/** The first few links, and the way to the others. */
export function FirstQuickLinks({ links }: { readonly links: readonly QuicklinkData[] }) {
  return (
    <section>
      <div className={styles.heading}>
        <h2 className={styles.title}>{text('quick_links')}</h2>
        {links.length > SHOWN && (
          <button
            type="button"
            className={styles.all}
            onClick={() => appNavigator().push(AppRouteInfo.seeAllQuickLinksPage())}
          >
            {text('see_all')}
            <IonIcon icon={chevronForward} flipRtl aria-hidden="true" />
          </button>
        )}
      </div>
      {links.slice(0, SHOWN).map((link) => (
        <QuickLinkRow key={link.id} link={link} />
      ))}
    </section>
  );
}
