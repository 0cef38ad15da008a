import { IonButton } from '@ionic/react';
import { personAdd } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './JoinButton.module.css';

/** Stays at the lower edge while one reads the posts of a group as a guest. */
export function JoinButton({ onPress }: { readonly onPress: () => void }) {
  return (
    <div className={styles.place}>
      <IonButton className={styles.button} onClick={onPress}>
        <Icon slot="start" icon={personAdd} />
        {text('join_group')}
      </IonButton>
    </div>
  );
}
