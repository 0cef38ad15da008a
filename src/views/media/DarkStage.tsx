import { IonContent } from '@ionic/react';
import { close } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { usePageTitle } from '#/views/frame/PageContext';
import { UnseenTitle } from '#/views/frame/UnseenTitle';
import { usePageKeys } from '#/views/frame/usePageKeys';
import { IconButton } from '#/views/small/IconButton';
import styles from './DarkStage.module.css';

interface DarkStageProps {
  /** Told by screen readers and the browser. */
  readonly title: string;
  readonly children: ReactNode;
  readonly onClose: () => void;
  /** What stands over the upper edge after the cross. */
  readonly buttons?: ReactNode;
}

/** A black page that leaves all room to a picture or a video. */
export function DarkStage({ title, children, onClose, buttons }: DarkStageProps) {
  usePageTitle(title);
  usePageKeys({ Escape: onClose });
  return (
    <IonContent className={styles.stage} scrollY={false}>
      <UnseenTitle>{title}</UnseenTitle>
      <div className={styles.middle}>{children}</div>
      <div slot="fixed" className={styles.buttons}>
        <IconButton icon={close} label={text('close')} onClick={onClose} />
        {buttons}
      </div>
    </IonContent>
  );
}
