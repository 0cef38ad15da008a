import { IonItem, IonItemOption, IonItemOptions, IonItemSliding } from '@ionic/react';
import { archiveOutline } from 'ionicons/icons';
import { type ReactNode, useRef } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './SwipeToArchive.module.css';

interface SwipeToArchiveProps {
  readonly children: ReactNode;
  readonly isArchived: boolean;
  readonly onArchive: () => void;
}

/** Archives a row that is swiped to either side. A short swipe only reveals a button. */
export function SwipeToArchive({ children, isArchived, onArchive }: SwipeToArchiveProps) {
  const row = useRef<HTMLIonItemSlidingElement>(null);
  const archive = () => {
    // A closing row ignores the click event of a swipe that ends on the button.
    void row.current?.close();
    onArchive();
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
    <IonItemSliding ref={row} disabled={isArchived}>
      {options('start')}
      <IonItem lines="none" className={styles.item}>
        {children}
      </IonItem>
      {options('end')}
    </IonItemSliding>
  );
}
