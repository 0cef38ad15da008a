import { IonContent } from '@ionic/react';
import type { ReactNode } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './DarkStage.module.css';

interface DarkStageProps {
  readonly children: ReactNode;
  /** Buttons over the upper edge: the first at its start, a second at its end. */
  readonly buttons: ReactNode;
}

/** A black page that leaves all room to a picture or a video. */
export function DarkStage({ children, buttons }: DarkStageProps) {
  return (
    <IonContent className={styles.stage} scrollY={false}>
      <div className={styles.middle}>{children}</div>
      <div slot="fixed" className={styles.buttons}>
        {buttons}
      </div>
    </IonContent>
  );
}

interface StageButtonProps {
  readonly icon: string;
  readonly label: string;
  readonly onPress: () => void;
}

export function StageButton({ icon, label, onPress }: StageButtonProps) {
  return (
    <button type="button" className={styles.button} aria-label={label} onClick={onPress}>
      <Icon icon={icon} />
    </button>
  );
}
