/*
 * Shows a checkbox and, while it is ticked, the first and last day of a budget. Unticking changes
 * just `hasValidity`, so the days stay in the form and return with the next tick.
 */
import { IonCheckbox } from '@ionic/react';
import { type Control, useController, useWatch } from 'react-hook-form';
import { text } from '#/messages/text';
import { FormTextField } from '#/views/form/FormTextField';
import type { BudgetFormValues } from './budgetForm';
import styles from './ValidityFields.module.css';

export function ValidityFields({ control }: { readonly control: Control<BudgetFormValues> }) {
  const { field } = useController({ control, name: 'validity.hasValidity' });
  // The end date can't be before today or this day. Sorting as text finds the later one: of
  // "2024-03-05" and "2024-04-01", the second comes last. An empty start date sorts first, which
  // leaves today.
  const startDate = useWatch({ control, name: 'validity.startDate' });
  // Swedish dates look like "2024-03-05", as the form needs them, and follow the local time zone.
  const today = new Date().toLocaleDateString('sv');
  const rules = { required: text('error_budget_start_end_date') };
  const day = { control, rules, keyboard: 'date', max: '2101-01-01' } as const;
  return (
    <div className={styles.validity}>
      <IonCheckbox
        labelPlacement="end"
        justify="start"
        checked={field.value}
        onIonChange={({ detail }) => field.onChange(detail.checked)}
      >
        {text('set_validity_for_budget')}
      </IonCheckbox>
      {field.value && (
        <div className={styles.days}>
          <FormTextField
            {...day}
            name="validity.startDate"
            label={text('start_date')}
            min={today}
          />
          <FormTextField
            {...day}
            name="validity.endDate"
            label={text('end_date')}
            min={[today, startDate].sort().at(-1)}
          />
        </div>
      )}
    </div>
  );
}
