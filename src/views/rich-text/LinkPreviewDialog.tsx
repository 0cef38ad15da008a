import { IonButton, IonIcon } from '@ionic/react';
import { close, openOutline } from 'ionicons/icons';
import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import type { LinkedPage } from '#/core/rich-text/entityData';
import { text } from '#/messages/text';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './LinkPreviewDialog.module.css';

interface LinkPreviewDialogProps extends LinkedPage {
  readonly onClose: () => void;
}

/** What is behind a link, before one goes there. It lies in a sheet, and stays when the page opens. */
export function LinkPreviewDialog(props: LinkPreviewDialogProps) {
  const { title = 'No title', link, summary, image, onClose } = props;
  return (
    <div className={styles.card}>
      <div className={styles.head}>
        {image && <NetworkImageView source={image} width={150} height={50} />}
        <IonButton fill="clear" aria-label={text('close')} onClick={onClose}>
          <IonIcon slot="icon-only" icon={close} />
        </IonButton>
      </div>
      <h2 className={styles.title}>{title}</h2>
      {summary && <p>{summary}</p>}
      <IonButton expand="block" onClick={() => openBrowserUrl(link)}>
        <IonIcon slot="start" icon={openOutline} />
        Open in browser
      </IonButton>
    </div>
  );
}
