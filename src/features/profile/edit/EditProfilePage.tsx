import { equals } from '#/core/records/equality';
import { text } from '#/messages/text';
import type { ProfileUserEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { FormTextField } from '#/views/form/FormTextField';
import { useEditForm } from '#/views/form/useEditForm';
import { birthday, firstDay, phone } from '../particulars';
import { OWN, profileEdit } from './changes';
import { EditorFrame } from './EditorFrame';
import styles from './EditProfilePage.module.css';
import { OwnProfile } from './OwnProfile';
import { particularsOf } from './parts';
import { VisibilityRow } from './VisibilityRow';

/** One's bio, and which dates and numbers colleagues may see. */
export const EditProfilePage = ({ profile, close }: PageProps<'editProfileSheet'>) => (
  <OwnProfile title={text('edit_profile')} known={profile}>
    {(person) => <ProfileForm person={person} close={close} />}
  </OwnProfile>
);

interface ProfileFormProps {
  readonly person: ProfileUserEntity;
  readonly close: Close;
}

function ProfileForm({ person, close }: ProfileFormProps) {
  const saved = particularsOf(person.details);
  const form = useEditForm(profileEdit, OWN, saved, {
    done: tellAndClose(close, 'showSuccessSnackBar'),
  });
  const { control, setValue, watch } = form;
  const edited = watch();
  return (
    <EditorFrame form={form} hasChanged={!equals(trimmed(edited), trimmed(saved))} onCancel={close}>
      <FormTextField
        control={control}
        name="bio"
        label={text('bio')}
        hint={text('bio_hint')}
        keyboard="multiline"
        maxLength={1000}
      />
      <div className={styles.particulars}>
        {[firstDay, birthday, phone].map(({ visibility, label, textOf }) => (
          <VisibilityRow
            key={visibility}
            label={text(label)}
            value={textOf(person)}
            isVisible={edited[visibility] === 1}
            onChange={(isVisible) => setValue(visibility, Number(isVisible), { shouldDirty: true })}
          />
        ))}
      </div>
    </EditorFrame>
  );
}

/** Blanks around the bio are no change. */
const trimmed = <T extends { readonly bio: string }>(entries: T) => ({
  ...entries,
  bio: entries.bio.trim(),
});
