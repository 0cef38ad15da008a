import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { languageOfCode } from '#/models/language';
import { TitledCard } from '#/views/small/TitledCard';
import styles from './LanguageCard.module.css';

interface LanguageCardProps {
  /** The language code that the backend uses. */
  readonly code: string;
  readonly onChange: () => void;
}

export function LanguageCard({ code, onChange }: LanguageCardProps) {
  return (
    <TitledCard title={text('language_password')}>
      <p className={styles.description}>{text('language_description')}</p>
      <div className={styles.choice}>
        <bdi className={styles.name}>{languageOfCode(code).displayName}</bdi>
        <IonButton onClick={onChange}>{text('change')}</IonButton>
      </div>
    </TitledCard>
  );
}
