/*
 * Renders the inputs shared by the pages that create and edit a group. They all write to the form
 * behind the given control, so the pages own the values and the submission.
 */
import type { Control } from 'react-hook-form';
import { text } from '#/messages/text';
import { FormTextField } from '#/views/form/FormTextField';
import type { GroupForm } from './groupForm';
import { PictureField } from './PictureField';
import { PrivacyField } from './PrivacyField';

interface GroupFormFieldsProps {
  readonly control: Control<GroupForm>;
  /** Whether this is the main group of the company. Its privacy settings can't be changed. */
  readonly isMainGroup?: boolean;
}

/**
 * The create page leaves isMainGroup out, which counts as false and shows the privacy field. The
 * name's rule yields true or the error text: a name of three spaces is trimmed to nothing and
 * gives the error.
 */
export function GroupFormFields({ control, isMainGroup }: GroupFormFieldsProps) {
  return (
    <>
      <PictureField control={control} />
      <FormTextField
        control={control}
        name="groupName"
        label={text('group_name')}
        hint={text('enter_group_name')}
        maxLength={50}
        rules={{ validate: (name) => name.trim() !== '' || text('err_msg_group_name') }}
      />
      <FormTextField
        control={control}
        name="description"
        label={text('group_description')}
        hint={text('enter_group_description')}
        keyboard="multiline"
        maxLength={200}
        showCounter
      />
      {!isMainGroup && <PrivacyField control={control} />}
    </>
  );
}
