import { IonSegment, IonSegmentButton } from '@ionic/react';
import { useState } from 'react';
import { AppMessages } from '#/messages/appMessages';
import { setAppearance } from '#/views/theme/appearance';
import { Shelf } from './Shelf';
import styles from './Shelf.module.css';

const APPEARANCES = ['system', 'light', 'dark'] as const;
const LANGUAGES = ['en', 'ar', 'de', 'th', 'ja'];

export function Settings() {
  const [appearance, choose] = useState<string>('system');
  return (
    <Shelf name="Show it in">
      <IonSegment
        className={styles.wide}
        value={appearance}
        onIonChange={({ detail }) => {
          choose(String(detail.value));
          setAppearance(detail.value as (typeof APPEARANCES)[number]);
        }}
      >
        {APPEARANCES.map((name) => (
          <IonSegmentButton key={name} value={name}>
            {name}
          </IonSegmentButton>
        ))}
      </IonSegment>
      <IonSegment
        scrollable
        className={styles.wide}
        value={AppMessages.current.tag}
        onIonChange={({ detail }) => AppMessages.load(String(detail.value))}
      >
        {LANGUAGES.map((name) => (
          <IonSegmentButton key={name} value={name}>
            {name}
          </IonSegmentButton>
        ))}
      </IonSegment>
    </Shelf>
  );
}
