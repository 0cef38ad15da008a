import { equals } from '#/core/records/equality';
import { useKeptState } from '#/core/session/useKept';
import { text } from '#/messages/text';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { LabeledTextField } from '#/views/input/LabeledTextField';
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

interface ProfileFormProps {
  readonly person: ProfileUserEntity;
  readonly close: Close;
}

function ProfileForm({ person, close }: ProfileFormProps) {
  const { details } = person;
  const [edited, setEdited] = useKeptState('the profile', details);
  const [save, isSaving] = useSaveProfile(details, close);
  const edit = (changes: Partial<UserProfileDetailEntity>) => setEdited(edited.copyWith(changes));

  const { bio, birthdateVisibility, primaryMobileVisibility, joindateVisibility } = edited;
  const changes = { bio, birthdateVisibility, primaryMobileVisibility, joindateVisibility };
  return (
    <EditorFrame
      hasChanged={!equals(trimmed(edited), trimmed(details))}
      isSaving={isSaving}
      onSave={() => save(changes)}
      onCancel={close}
    >
      <LabeledTextField
        label={text('bio')}
        hint={text('bio_hint')}
        keyboard="multiline"
        maxLength={1000}
        value={bio}
        onChange={(bio) => edit({ bio })}
      />
      <div className={styles.particulars}>
        {[firstDay, birthday, phone].map(({ visibility, label, textOf }) => (
          <VisibilityRow
            key={visibility}
            label={text(label)}
            value={textOf(person)}
            isVisible={edited[visibility] === 1}
            onChange={(isVisible) => edit({ [visibility]: Number(isVisible) })}
          />
        ))}
      </div>
    </EditorFrame>
  );
}

/** Blanks around the bio are no change. */
const trimmed = (details: UserProfileDetailEntity) => details.copyWith({ bio: details.bio.trim() });
