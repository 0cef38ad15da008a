import {
  globeOutline,
  logoFacebook,
  logoInstagram,
  logoLinkedin,
  logoTwitter,
} from 'ionicons/icons';
import { useWatch } from 'react-hook-form';
import { text } from '#/messages/text';
import type { ProfileUserEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { Icon } from '#/views/art/Icon';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { FormTextField } from '#/views/form/FormTextField';
import { useEditForm } from '#/views/form/useEditForm';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { ClearButton } from '#/views/input/ClearButton';
import { WorkButton } from '#/views/input/WorkButton';
import { linksEdit, OWN } from './changes';
import styles from './EditSocialPage.module.css';
import { OwnProfile } from './OwnProfile';
import { linksOf } from './parts';
import { isSocialLink } from './socialLink';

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

/** An empty field is a change like any other, and nothing is wrong with it any more. */
const cleared = { shouldDirty: true, shouldValidate: true };

interface LinksFormProps {
  readonly person: ProfileUserEntity;
  readonly close: Close;
}

function LinksForm({ person, close }: LinksFormProps) {
  const form = useEditForm(linksEdit, OWN, linksOf(person.details), { done: () => close() });
  const { control, handleSubmit, setValue, save, isSaving, isUnsaved } = form;
  const links = useWatch({ control });
  useLeaveQuestion(isUnsaved);
  const submit = handleSubmit(save);
  return (
    <AppScaffold
      title={text('edit_social')}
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
