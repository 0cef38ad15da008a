/*
 * Lays out the fields of a budget between an app bar and a save button. It stores no input itself:
 * the fields read and write through `control`, and the caller decides in `onSave` what saving
 * means. Saving can start from the button, which sits in the bottom bar outside the `<form>`, or
 * from the form's own submit event. Both paths end in `onSave`.
 */
import type { SubmitEvent } from 'react';
import type { Control } from 'react-hook-form';
import { text } from '#/messages/text';
import { DraftNote } from '#/views/form/DraftNote';
import { FormTextField } from '#/views/form/FormTextField';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LoadingButton } from '#/views/input/LoadingButton';
import { MissingPermissionNote } from '#/views/small/MissingPermissionNote';
import { AwardsField } from './AwardsField';
import styles from './BudgetFormPage.module.css';
import type { BudgetFormValues } from './budgetForm';
import { ValidityFields } from './ValidityFields';

interface BudgetFormPageProps {
  readonly title: string;
  /** The name of an existing budget. Not set for a new one. */
  readonly budgetName?: string;
  readonly control: Control<BudgetFormValues>;
  /**
   * If this is false, the fields stay readable below a note, but neither way of saving works. It
   * counts as true if it isn't set, as for a new budget.
   */
  readonly isAllowed?: boolean;
  /** Whether the form has opened with changes that aren't saved yet. */
  readonly showsDraft?: boolean;
  /**
   * Makes the form `inert`, so that nobody can change the input while it is being sent.
   */
  readonly isSaving: boolean;
  /**
   * Has to validate the input first, as `handleSubmit` does in both callers. The form has
   * `noValidate`, and this page doesn't check the rules of its fields before the call.
   */
  readonly onSave: () => unknown;
}

/** The form for new and existing budgets. */
export function BudgetFormPage(props: BudgetFormPageProps) {
  const {
    title,
    budgetName,
    control,
    isAllowed = true,
    showsDraft = false,
    isSaving,
    onSave,
  } = props;
  const submit = (event: SubmitEvent) => {
    // Otherwise, the browser would send the form itself and load a new page.
    event.preventDefault();
    // The disabled button doesn't stop a submit event of the form, so the permission is checked
    // here too.
    if (isAllowed) onSave();
  };
  return (
    <AppScaffold
      topBar={<CommonAppBar title={title} hasCloseIcon />}
      bottomBar={
        <ActionBar>
          <LoadingButton
            expand="block"
            isLoading={isSaving}
            disabled={!isAllowed}
            onClick={() => onSave()}
          >
            {text('save')}
          </LoadingButton>
        </ActionBar>
      }
    >
      <form className={styles.form} onSubmit={submit} noValidate inert={isSaving}>
        {!isAllowed && <MissingPermissionNote />}
        <DraftNote isVisible={showsDraft} />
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
