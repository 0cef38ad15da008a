import { IonCheckbox } from '@ionic/react';
import type { ReactNode } from 'react';
import type { SearchChoice } from '#/models/search/routes';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './ChoiceList.module.css';

export interface ChoiceListProps {
  readonly choices: readonly SearchChoice[];
  readonly selectedChoices: readonly SearchChoice[];
  readonly onToggle: (choice: SearchChoice) => void;
  readonly picture?: (choice: SearchChoice) => ReactNode;
}

export function ChoiceList({ choices, selectedChoices, onToggle, picture }: ChoiceListProps) {
  const isDuplicateName = (name: string) =>
    choices.filter((choice) => choice.name === name).length > 1;
  return choices.map((choice) => (
    <IonCheckbox
      key={choice.id}
      className={styles.choice}
      labelPlacement="end"
      checked={selectedChoices.some(({ id }) => id === choice.id)}
      onIonChange={() => onToggle(choice)}
    >
      <span className={styles.label}>
        {picture?.(choice)}
        <NameAndDetail
          name={choice.name}
          detail={(isDuplicateName(choice.name) && choice.email) || ''}
        />
      </span>
    </IonCheckbox>
  ));
}
