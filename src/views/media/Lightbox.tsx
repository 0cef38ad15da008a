import { IonContent } from '@ionic/react';
import { close } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { usePageTitle } from '#/views/frame/PageContext';
import { usePageShortcuts } from '#/views/frame/usePageShortcuts';
import { VisuallyHiddenTitle } from '#/views/frame/VisuallyHiddenTitle';
import { IconButton } from '#/views/small/IconButton';
import styles from './Lightbox.module.css';

interface LightboxProps {
  /** The title for screen readers and the browser. */
  readonly title: string;
  readonly children: ReactNode;
  readonly onClose: () => void;
  /** Buttons beside the close button. */
  readonly buttons?: ReactNode;
}

export function Lightbox({ title, children, onClose, buttons }: LightboxProps) {
  usePageTitle(title);
  usePageShortcuts({ Escape: onClose });
  return (
    <IonContent className={styles.stage} scrollY={false}>
      <VisuallyHiddenTitle>{title}</VisuallyHiddenTitle>
      <div className={styles.middle}>{children}</div>
      <div slot="fixed" className={styles.buttons}>
        <IconButton icon={close} label={text('close')} onClick={onClose} />
        {buttons}
      </div>
    </IonContent>
  );
}
