import {
  globeOutline,
  logoFacebook,
  logoInstagram,
  logoLinkedin,
  logoTwitter,
} from 'ionicons/icons';
import { useWatch } from 'react-hook-form';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { Icon } from '#/views/art/Icon';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { FormTextField } from '#/views/form/FormTextField';
import { useKeptForm } from '#/views/form/useKeptForm';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { ClearButton } from '#/views/input/ClearButton';
import { WorkButton } from '#/views/input/WorkButton';
import styles from './EditSocialPage.module.css';
import { OwnProfile } from './OwnProfile';
import { isSocialLink } from './socialLink';
import { saveProfile } from './useSaveProfile';

/** The user's own pages on social networks. */
export const EditSocialPage = ({ profile, close }: PageProps<'editSocialPage'>) => (
  <OwnProfile title={text('edit_social')} known={profile}>
    {(person) => <LinksForm person={person} close={close} />}
  </OwnProfile>
);

/** What they are called in the service's records, and in every language. */
const places = {
  facebookUrl: { place: 'Facebook', icon: logoFacebook, hint: 'hint_fb' },
  linkdinUrl: { place: 'LinkedIn', icon: logoLinkedin, hint: 'hint_linkedin' },
  twitterUrl: { place: 'Twitter', icon: logoTwitter, hint: 'hint_twitter' },
  instagramUrl: { place: 'Instagram', icon: logoInstagram, hint: 'hint_instagram' },
  presonalWebsite: {
    place: 'Personal Website',
    icon: globeOutline,
    hint: 'hint_personal_website',
  },
} as const;
const names = Object.keys(places) as (keyof typeof places)[];

const linksOf = (details: UserProfileDetailEntity) =>
  Object.fromEntries(names.map((name) => [name, details[name]])) as Record<
    keyof typeof places,
    string
  >;

/** An empty field is a change like any other, and nothing is wrong with it any more. */
const cleared = { shouldDirty: true, shouldValidate: true };

const draft = 'links of the profile';

interface LinksFormProps {
  readonly person: ProfileUserEntity;
  readonly close: Close;
}

function LinksForm({ person, close }: LinksFormProps) {
  const { control, handleSubmit, formState, setValue, withChanges } = useKeptForm(
    draft,
    linksOf(person.details),
  );
  const links = useWatch({ control });
  const [save, isSaving] = useWork(
    async () => {
      await saveProfile((details) => withChanges(linksOf(details)));
      close();
    },
    { draft },
  );
  useLeaveQuestion(formState.isDirty && !isSaving);
  const submit = handleSubmit(() => save());
  return (
    <AppScaffold
      topBar={<CommonAppBar title={text('edit_social')} />}
      bottomBar={
        <ActionBar>
          <WorkButton isRunning={isSaving} onClick={submit}>
            {text('save')}
          </WorkButton>
        </ActionBar>
      }
    >
      <form className={styles.links} onSubmit={submit} inert={isSaving}>
        <SpeechBubbles />
        <h2 className={styles.title}>{text('share_social')}</h2>
        {names.map((name) => {
          const { place, icon, hint } = places[name];
          return (
            <div key={name} className={styles.link}>
              <Icon className={styles.icon} icon={icon} />
              <FormTextField
                control={control}
                name={name}
                hint={text(hint)}
                keyboard="url"
                rules={{ validate: (typed) => isSocialLink(typed) || `${place} url is not valid` }}
                suffix={links[name] && <ClearButton onClear={() => setValue(name, '', cleared)} />}
              />
            </div>
          );
        })}
      </form>
    </AppScaffold>
  );
}
