import { IonCheckbox } from '@ionic/react';
import type { ReactNode } from 'react';
import type { SearchChoice } from '#/models/search/routes';
import styles from './ChoiceList.module.css';

export interface ChoiceListProps {
  readonly choices: readonly SearchChoice[];
  readonly chosen: readonly SearchChoice[];
  readonly onToggle: (choice: SearchChoice) => void;
  readonly picture?: (choice: SearchChoice) => ReactNode;
}

export const ChoiceList = ({ choices, chosen, onToggle, picture }: ChoiceListProps) =>
  choices.map((choice) => (
    <IonCheckbox
      key={choice.id}
      className={styles.choice}
      labelPlacement="end"
      checked={chosen.some(({ id }) => id === choice.id)}
      onIonChange={() => onToggle(choice)}
    >
      <span className={styles.label}>
        {picture?.(choice)}
        <bdi>{choice.name}</bdi>
      </span>
    </IonCheckbox>
  ));
