/*
 * Edits the biography of the user's own profile and chooses which personal details others can see.
 * The joining day, birthday and phone number are displayed but can't be changed here: the form
 * stores just a visibility flag for each. OwnProfileQueryView supplies the profile before the form
 * is created.
 */
import { equals } from '#/core/records/equality';
import { text } from '#/messages/text';
import type { ProfileUserEntity } from '#/models/profile/records';
import type { CloseFunction, PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { FormTextField } from '#/views/form/FormTextField';
import { useEditForm } from '#/views/form/useEditForm';
import { birthday, joiningDay, phone } from '../personalDetails';
import { EditorFrame } from './EditorFrame';
import styles from './EditProfilePage.module.css';
import { OwnProfileQueryView } from './OwnProfileQueryView';
import { getPersonalDetails } from './profileParts';
import { OWN_PROFILE_ID, profileEdit } from './submissions';
import { VisibilityRow } from './VisibilityRow';

export const EditProfilePage = ({ profile, close }: PageProps<'editProfileSheet'>) => (
  <OwnProfileQueryView title={text('edit_profile')} initialData={profile}>
    {(person) => <ProfileForm person={person} close={close} />}
  </OwnProfileQueryView>
);

interface ProfileFormProps {
  readonly person: ProfileUserEntity;
  readonly close: CloseFunction;
}

function ProfileForm({ person, close }: ProfileFormProps) {
  // Serves as the form's starting values and as the reference for detecting changes.
  const savedDetails = getPersonalDetails(person.details);
  const form = useEditForm(profileEdit, OWN_PROFILE_ID, savedDetails, {
    onSuccess: showMessageAndClose(close, 'showSuccessSnackBar'),
  });
  const { control, setValue, watch } = form;
  // Watching the whole form renders it again on each edit, which keeps hasChanged and the switches
  // current.
  const editedDetails = watch();
  // Both sides are trimmed for the comparison only, so "Hi " against a saved "Hi" leaves Save
  // disabled while the input keeps its space. Visibility is stored as a number: 1 means visible,
  // any other value shows as hidden, and Number(isVisible) writes back 1 or 0.
  return (
    <EditorFrame
      form={form}
      hasChanged={!equals(trimBio(editedDetails), trimBio(savedDetails))}
      onCancel={close}
    >
      <FormTextField
        control={control}
        name="bio"
        label={text('bio')}
        hint={text('bio_hint')}
        keyboard="multiline"
        maxLength={1000}
      />
      <div className={styles.particulars}>
        {[joiningDay, birthday, phone].map(({ visibility, label, getText }) => (
          <VisibilityRow
            key={visibility}
            label={text(label)}
            value={getText(person)}
            isVisible={editedDetails[visibility] === 1}
            onChange={(isVisible) => setValue(visibility, Number(isVisible), { shouldDirty: true })}
          />
        ))}
      </div>
    </EditorFrame>
  );
}

/** Spaces around the biography don't count as a change. */
const trimBio = <T extends { readonly bio: string }>(entries: T) => ({
  ...entries,
  bio: entries.bio.trim(),
});
