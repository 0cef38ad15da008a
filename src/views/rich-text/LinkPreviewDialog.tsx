import { IonButton } from '@ionic/react';
import { close, openOutline } from 'ionicons/icons';
import type { LinkedPage } from '#/core/rich-text/entityData';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './LinkPreviewDialog.module.css';

interface LinkPreviewDialogProps extends LinkedPage {
  readonly onOpen: (link: string) => void;
  readonly onClose: () => void;
}

/**
 * The content of a sheet that previews a linked page. The sheet stays open when the user opens the
 * page.
 */
export function LinkPreviewDialog(props: LinkPreviewDialogProps) {
  const { title = 'No title', link, summary, image, onOpen, onClose } = props;
  return (
    <div className={styles.card}>
      <div className={styles.head}>
        <h2 className={styles.title} dir="auto">
          {title}
        </h2>
        <IonButton fill="clear" aria-label={text('close')} onClick={onClose}>
          <Icon slot="icon-only" icon={close} />
        </IonButton>
      </div>
      {image && <NetworkImageView className={styles.picture} source={image} height={150} />}
      {summary && (
        <p className={styles.summary} dir="auto">
          {summary}
        </p>
      )}
      <IonButton expand="block" onClick={() => onOpen(link)}>
        <Icon slot="start" icon={openOutline} flipRtl />
        Open in browser
      </IonButton>
    </div>
  );
}
