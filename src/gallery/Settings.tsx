import { IonSegment, IonSegmentButton } from '@ionic/react';
import { useState } from 'react';
import { AppMessages } from '#/messages/appMessages';
import { setAppearance, setCompanyColor } from '#/views/theme/appearance';
import { Shelf } from './Shelf';
import styles from './Shelf.module.css';

const APPEARANCES = ['system', 'light', 'dark'] as const;
const LANGUAGES = ['en', 'ar', 'de', 'th', 'ja'];
const COLORS = ['#246ef6', '#b8336a', '#ffd166', '#0b6e4f'];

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
      {COLORS.map((color) => (
        <button
          key={color}
          type="button"
          aria-label={color}
          onClick={() => setCompanyColor(color === COLORS[0] ? undefined : color)}
          style={{ width: 44, height: 44, borderRadius: 22, background: color }}
        />
      ))}
    </Shelf>
  );
}
