import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import type { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { FormTextField } from '#/views/form/FormTextField';
import { useKeptForm } from '#/views/form/useKeptForm';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { WorkButton } from '#/views/input/WorkButton';
import { AwardsField } from './AwardsField';
import styles from './BudgetFormPage.module.css';
import type { BudgetEntries } from './budgetForm';
import { ValidityFields } from './ValidityFields';

interface BudgetFormPageProps {
  readonly title: string;
  /** Under which it waits for its writer, should their session end. */
  readonly place: string;
  /** Of the budget that is changed. */
  readonly budgetName?: string;
  readonly known: BudgetEntries;
  /** Asks what has become of a budget that others may have changed meanwhile. */
  readonly findCurrent?: () => Promise<BudgetEntries | undefined>;
  readonly save: (entries: BudgetEntries) => Promise<AddPointsDomain>;
  /** Looks whether it has arrived, where saving twice would be wrong. */
  readonly isSaved?: (entries: BudgetEntries) => Promise<boolean>;
  readonly onSaved: () => void;
}

/** What a budget is for, what it may be spent on, and until when. */
export function BudgetFormPage(props: BudgetFormPageProps) {
  const { title, place, budgetName, known, findCurrent, save, isSaved, onSaved } = props;
  const { control, getValues, handleSubmit, formState, withChanges } = useKeptForm(place, known, {
    awards: ({ awardId }) => awardId,
  });

  const send = async (entries: BudgetEntries) => {
    const { message } = await save(findCurrent ? withChanges(await findCurrent()) : entries);
    onSaved();
    appNavigator().showToast(message);
  };
  const findOut = async () => {
    const hasArrived = await isSaved?.(getValues());
    if (hasArrived) onSaved();
    return hasArrived === true;
  };
  const [start, isSaving] = useWork(send, { findOut });
  useLeaveQuestion(formState.isDirty && !isSaving);
  const submit = handleSubmit((entries) => start(entries));
  return (
    <AppScaffold
      topBar={<CommonAppBar title={title} isClosing />}
      bottomBar={
        <ActionBar>
          <WorkButton expand="block" isRunning={isSaving} onClick={() => submit()}>
            {text('save')}
          </WorkButton>
        </ActionBar>
      }
    >
      <form className={styles.form} onSubmit={submit} noValidate inert={isSaving}>
        <FormTextField
          control={control}
          name="name"
          rules={{ required: text('error_budget_name') }}
          label={text('budget_name')}
          hint={text('budget_name_hint')}
          maxLength={50}
        />
        <AwardsField control={control} />
        <FormTextField
          control={control}
          name="description"
          rules={{ required: text('error_budget_description') }}
          label={text('budget_description_heading')}
          hint={text('budget_desc_hint')}
          helperText={text('budget_desc_detail')}
          keyboard="multiline"
          maxLength={1000}
        />
        <ValidityFields control={control} />
        {budgetName && <p className={styles.note}>{text('unused_budget_expiry', budgetName)}</p>}
      </form>
    </AppScaffold>
  );
}
