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

/** Archives a row that is swiped to either side. A short swipe only reveals a button. */
export function SwipeToArchive({ children, onArchive }: SwipeToArchiveProps) {
  const isArchived = useRef(false);
  const archive = () => {
    // A swipe that ends on the button also triggers its click event.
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
