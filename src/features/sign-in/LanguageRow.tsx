import { IonIcon } from '@ionic/react';
import { chevronDown, globeOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import styles from './LanguageRow.module.css';

interface LanguageRowProps {
  readonly language: string;
  readonly onPress: () => void;
}

/** The language in which the app speaks, and the way to another one. */
export function LanguageRow({ language, onPress }: LanguageRowProps) {
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      <IonIcon icon={globeOutline} aria-hidden="true" />
      <span className={styles.label}>{text('change_language')}</span>
      <bdi className={styles.name}>{language}</bdi>
      <IonIcon icon={chevronDown} aria-hidden="true" />
    </button>
  );
}
