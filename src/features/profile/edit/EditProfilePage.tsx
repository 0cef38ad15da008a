import { equals } from '#/core/records/equality';
import { text } from '#/messages/text';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { FormTextField } from '#/views/form/FormTextField';
import { useKeptForm } from '#/views/form/useKeptForm';
import { birthday, firstDay, phone } from '../particulars';
import { EditorFrame } from './EditorFrame';
import styles from './EditProfilePage.module.css';
import { OwnProfile } from './OwnProfile';
import { useSaveProfile } from './useSaveProfile';
import { VisibilityRow } from './VisibilityRow';

/** One's bio, and which dates and numbers colleagues may see. */
export const EditProfilePage = ({ profile, close }: PageProps<'editProfileSheet'>) => (
  <OwnProfile title={text('edit_profile')} known={profile}>
    {(person) => <ProfileForm person={person} close={close} />}
  </OwnProfile>
);

const draft = 'the profile';

interface ProfileFormProps {
  readonly person: ProfileUserEntity;
  readonly close: Close;
}

function ProfileForm({ person, close }: ProfileFormProps) {
  const saved = entriesOf(person.details);
  const { control, setValue, watch, withChanges } = useKeptForm(draft, saved);
  const edited = watch();
  const [save, isSaving] = useSaveProfile((details) => withChanges(entriesOf(details)), {
    draft,
    close,
  });
  return (
    <EditorFrame
      hasChanged={!equals(trimmed(edited), trimmed(saved))}
      isSaving={isSaving}
      onSave={() => save()}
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

type ProfileEntries = ReturnType<typeof entriesOf>;

const entriesOf = (details: UserProfileDetailEntity) => ({
  bio: details.bio,
  birthdateVisibility: details.birthdateVisibility,
  primaryMobileVisibility: details.primaryMobileVisibility,
  joindateVisibility: details.joindateVisibility,
});

/** Blanks around the bio are no change. */
const trimmed = (entries: ProfileEntries) => ({ ...entries, bio: entries.bio.trim() });
