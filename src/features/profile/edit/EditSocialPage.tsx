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
import type { CloseFunction, PageProps } from '#/navigation/pages/pageTable';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { Icon } from '#/views/art/Icon';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { FormTextField } from '#/views/form/FormTextField';
import { useEditForm } from '#/views/form/useEditForm';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { ClearButton } from '#/views/input/ClearButton';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './EditSocialPage.module.css';
import { OwnProfileQueryView } from './OwnProfileQueryView';
import { getSocialLinks } from './profileParts';
import { isSocialLink } from './socialLink';
import { linksEdit, OWN_PROFILE_ID } from './submissions';

/** The user's own pages on social networks. */
export const EditSocialPage = ({ profile, close }: PageProps<'editSocialPage'>) => (
  <OwnProfileQueryView title={text('edit_social')} known={profile}>
    {(person) => <LinksForm person={person} close={close} />}
  </OwnProfileQueryView>
);

/** What they are called in the service's records, and in every language. */
const networkNames = {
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
const networkKeys = Object.keys(networkNames) as (keyof typeof networkNames)[];

/** An empty field is a change like any other, and nothing is wrong with it any more. */
const clearOptions = { shouldDirty: true, shouldValidate: true };

interface LinksFormProps {
  readonly person: ProfileUserEntity;
  readonly close: CloseFunction;
}

function LinksForm({ person, close }: LinksFormProps) {
  const form = useEditForm(linksEdit, OWN_PROFILE_ID, getSocialLinks(person.details), {
    onSuccess: () => close(),
  });
  const { control, handleSubmit, setValue, save, isSaving, isUnsaved } = form;
  const links = useWatch({ control });
  useLeaveGuard(isUnsaved);
  const submit = handleSubmit(save);
  return (
    <AppScaffold
      title={text('edit_social')}
      bottomBar={
        <ActionBar>
          <LoadingButton isLoading={isSaving} onClick={submit}>
            {text('save')}
          </LoadingButton>
        </ActionBar>
      }
    >
      <form className={styles.links} onSubmit={submit} inert={isSaving}>
        <SpeechBubbles />
        <h2 className={styles.title}>{text('share_social')}</h2>
        {networkKeys.map((name) => {
          const { place, icon, hint } = networkNames[name];
          return (
            <div key={name} className={styles.link}>
              <Icon className={styles.icon} icon={icon} />
              <FormTextField
                control={control}
                name={name}
                hint={text(hint)}
                keyboard="url"
                rules={{ validate: (typed) => isSocialLink(typed) || `${place} url is not valid` }}
                suffix={
                  links[name] && <ClearButton onClear={() => setValue(name, '', clearOptions)} />
                }
              />
            </div>
          );
        })}
      </form>
    </AppScaffold>
  );
}
