import { IonItem, IonItemOption, IonItemOptions, IonItemSliding } from '@ionic/react';
import { archiveOutline } from 'ionicons/icons';
import { type ReactNode, useRef } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './SwipeToArchive.module.css';

interface SwipeToArchiveProps {
  readonly children: ReactNode;
  readonly onArchive: () => void;
}

/** A row that one puts away to either side: all the way, or by the button that lies below it. */
export function SwipeToArchive({ children, onArchive }: SwipeToArchiveProps) {
  const isArchived = useRef(false);
  const archive = () => {
    // The end of a swipe over the button presses it, too.
    if (!isArchived.current) onArchive();
    isArchived.current = true;
  };
  const options = (side: 'start' | 'end') => (
    <IonItemOptions side={side} onIonSwipe={archive}>
      <IonItemOption
        expandable
        className={styles.option}
        aria-label={text('archive')}
        onClick={archive}
      >
        <Icon slot="icon-only" icon={archiveOutline} className={styles.icon} />
      </IonItemOption>
    </IonItemOptions>
  );
  return (
    <IonItemSliding>
      {options('start')}
      <IonItem lines="none" className={styles.item}>
        {children}
      </IonItem>
      {options('end')}
    </IonItemSliding>
  );
}
