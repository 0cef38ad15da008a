import { useChange } from '#/core/state/useChange';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import type { BudgetForm } from '#/models/budgets/operations';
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
import { type BudgetEntries, formOf } from './budgetForm';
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
  readonly save: (form: BudgetForm) => Promise<AddPointsDomain>;
  /** The ids of the user's budgets that are called so, where saving twice would make a second one. */
  readonly idsOf?: (form: BudgetForm) => Promise<readonly number[]>;
  readonly onSaved: () => void;
}

/** What a budget is for, what it may be spent on, and until when. */
export function BudgetFormPage(props: BudgetFormPageProps) {
  const { title, place, budgetName, known, findCurrent, save, idsOf, onSaved } = props;
  const { control, handleSubmit, formState, withChanges } = useKeptForm(place, known, {
    awards: ({ awardId }) => awardId,
  });

  const [start, isSaving] = useChange(
    {
      lookBefore: async (form: BudgetForm) => idsOf?.(form),
      send: async (form) => save(findCurrent ? formOf(withChanges(await findCurrent())) : form),
      lookAfter: async (form, known) => {
        const ids = await idsOf?.(form);
        return ids?.some((id) => !known?.includes(id)) ? arrived() : undefined;
      },
      isSameTwice: !idsOf,
      done: ({ message }) => {
        onSaved();
        appNavigator().showToast(message);
      },
    },
    { draft: place, name: place },
  );
  useLeaveQuestion(formState.isDirty && !isSaving);
  const submit = handleSubmit((entries) => start(formOf(entries)));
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
