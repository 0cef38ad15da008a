import { IonCheckbox } from '@ionic/react';
import { type Control, useController, useWatch } from 'react-hook-form';
import { text } from '#/messages/text';
import { DateField } from '#/views/input/DateField';
import type { BudgetEntries } from './budgetForm';
import styles from './ValidityFields.module.css';

type BudgetControl = Control<BudgetEntries>;

/** From when to when the budget can be spent, if not for ever. */
export function ValidityFields({ control }: { readonly control: BudgetControl }) {
  const { field } = useController({ control, name: 'hasValidity' });
  const startDate = useWatch({ control, name: 'startDate' });
  const today = new Date().toLocaleDateString('sv');
  return (
    <div className={styles.validity}>
      <IonCheckbox
        className={styles.choice}
        labelPlacement="end"
        justify="start"
        checked={field.value}
        onIonChange={({ detail }) => field.onChange(detail.checked)}
      >
        {text('set_validity_for_budget')}
      </IonCheckbox>
      {field.value && (
        <div className={styles.days}>
          <DayField control={control} name="startDate" label={text('start_date')} min={today} />
          <DayField
            control={control}
            name="endDate"
            label={text('end_date')}
            min={[today, startDate].sort().at(-1) ?? today}
          />
        </div>
      )}
    </div>
  );
}

interface DayFieldProps {
  readonly control: BudgetControl;
  readonly name: 'startDate' | 'endDate';
  readonly label: string;
  /** The first day that the calendar offers. */
  readonly min: string;
}

function DayField({ control, name, label, min }: DayFieldProps) {
  const rules = { required: text('error_budget_start_end_date') };
  const { field, fieldState } = useController({ control, name, rules, shouldUnregister: false });
  return (
    <DateField
      {...field}
      label={label}
      min={min}
      max="2101-01-01"
      errorText={fieldState.error?.message}
    />
  );
}
