import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { text } from '#/messages/text';
import type { FilterMap } from '#/models/leaderboard/operations';
import type { LeaderboardFilterModel } from '#/models/leaderboard/records';
import { SelectField } from '#/views/input/SelectField';
import styles from './FilterForm.module.css';
import { selectedChoices, toFilterMap } from './filterChoices';

interface FilterFormProps {
  readonly options: LeaderboardFilterModel;
  readonly initialFilter: FilterMap;
  readonly onDone: (filter: FilterMap) => void;
}

export function FilterForm({ options, initialFilter, onDone }: FilterFormProps) {
  const [choices, setChoices] = useState(() => selectedChoices(initialFilter));
  const { durationFilters, locationFilters, departmentFilters, actionFilters } = options;
  const fieldProps = (name: keyof typeof choices) => ({
    value: choices[name],
    onChange: (value: string) => setChoices({ ...choices, [name]: value }),
  });
  return (
    <div className={styles.form}>
      <SelectField
        label={text('choose_duration')}
        hint="over time"
        options={new Map(durationFilters.map(({ id, durationName }) => [String(id), durationName]))}
        value=""
        disabled
      />
      <SelectField
        {...fieldProps('site')}
        label={text('select_location')}
        hint={text('all_location')}
        options={
          new Map(locationFilters.map((choice) => [String(choice.companySiteId), choice.siteName]))
        }
      />
      <SelectField
        {...fieldProps('department')}
        label={text('select_department')}
        hint={text('all_department')}
        options={
          new Map(
            departmentFilters.map((choice) => [
              String(choice.companyDepartmentId),
              choice.departmentName,
            ]),
          )
        }
      />
      <SelectField
        {...fieldProps('action')}
        label={text('select_actions')}
        hint={text('all_actions')}
        options={new Map(actionFilters.map(({ eventCode, eventName }) => [eventCode, eventName]))}
      />
      <div className={styles.buttons}>
        <IonButton expand="block" fill="outline" onClick={() => onDone({})}>
          {text('clear')}
        </IonButton>
        <IonButton expand="block" onClick={() => onDone(toFilterMap(choices))}>
          {text('apply_filter')}
        </IonButton>
      </div>
    </div>
  );
}
