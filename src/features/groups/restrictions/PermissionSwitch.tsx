import { IonCheckbox } from '@ionic/react';
import { checkmarkCircle, closeCircle } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './PermissionSwitch.module.css';

interface PermissionSwitchProps {
  readonly label: string;
  readonly isAllowed: boolean;
  /** Called when the user changes the permission. `undefined` if it is read-only. */
  readonly onChange?: (isAllowed: boolean) => void;
}

export function PermissionSwitch({ label, isAllowed, onChange }: PermissionSwitchProps) {
  if (onChange) {
    return (
      <IonCheckbox
        className={styles.choice}
        justify="space-between"
        checked={isAllowed}
        onIonChange={({ detail }) => onChange(detail.checked)}
      >
        {label}
      </IonCheckbox>
    );
  }
  return (
    <div className={styles.row}>
      {label}
      <span
        role="img"
        aria-label={text(isAllowed ? 'yes' : 'no')}
        className={isAllowed ? styles.allowed : styles.forbidden}
      >
        <Icon icon={isAllowed ? checkmarkCircle : closeCircle} />
      </span>
    </div>
  );
}
