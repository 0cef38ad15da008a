import { IonCheckbox } from '@ionic/react';
import { fullNameOf } from '#/core/format/names';
import type { UsersDetailEntity } from '#/models/groups/records';
import { PersonRow } from '#/shared/people/PersonRow';
import styles from './ColleagueChoice.module.css';

interface ColleagueChoiceProps {
  readonly colleague: UsersDetailEntity;
  readonly isChosen: boolean;
  readonly onToggle: () => void;
}

export function ColleagueChoice({ colleague, isChosen, onToggle }: ColleagueChoiceProps) {
  return (
    <IonCheckbox
      className={styles.choice}
      justify="space-between"
      checked={isChosen}
      onIonChange={onToggle}
    >
      <PersonRow
        picture={colleague.profileImageDp}
        name={fullNameOf(colleague)}
        detail={colleague.employeeEmail}
      />
    </IonCheckbox>
  );
}
