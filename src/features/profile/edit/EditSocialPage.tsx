/*
 * Edits the links to the user's social networks and website. The networks table drives the form:
 * each key is at once a form field, a field of the stored details and the lookup for label, icon
 * and hint. Submitting checks the links first and then saves, and success closes the page. Unlike
 * the other profile forms, this page brings its own scaffold, with the save button at the bottom.
 */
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
import { DraftNote } from '#/views/form/DraftNote';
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

export const EditSocialPage = ({ profile, close }: PageProps<'editSocialPage'>) => (
  <OwnProfileQueryView title={text('edit_social')} initialData={profile}>
    {(person) => <LinksForm person={person} close={close} />}
  </OwnProfileQueryView>
);

/** The keys are field names of the backend. The network names aren't translated. */
const networks = {
  facebookUrl: { network: 'Facebook', icon: logoFacebook, hint: 'hint_fb' },
  linkdinUrl: { network: 'LinkedIn', icon: logoLinkedin, hint: 'hint_linkedin' },
  twitterUrl: { network: 'Twitter', icon: logoTwitter, hint: 'hint_twitter' },
  instagramUrl: { network: 'Instagram', icon: logoInstagram, hint: 'hint_instagram' },
  presonalWebsite: {
    network: 'Personal Website',
    icon: globeOutline,
    hint: 'hint_personal_website',
  },
} as const;
/**
 * Object.keys returns plain strings, so the cast restores the exact field names. The order of the
 * table is kept, which puts Facebook first and the website last.
 */
const networkKeys = Object.keys(networks) as (keyof typeof networks)[];

/** Clearing a field also removes its error. */
const clearOptions = { shouldDirty: true, shouldValidate: true };

interface LinksFormProps {
  readonly person: ProfileUserEntity;
  readonly close: CloseFunction;
}

function LinksForm({ person, close }: LinksFormProps) {
  // The page closes without a message here, while the other profile forms show one.
  const form = useEditForm(linksEdit, OWN_PROFILE_ID, getSocialLinks(person.details), {
    onSuccess: () => close(),
  });
  const { control, handleSubmit, setValue, save, isSaving, isUnsaved } = form;
  // Subscribes to the typed values, so that the clear button of a field comes and goes with its
  // text.
  const links = useWatch({ control });
  // Warns about leaving as long as the form has unsaved input. There is no separate comparison
  // with the saved links.
  useLeaveGuard(isUnsaved);
  // handleSubmit runs the validation rules and calls save only if every field passes. The button
  // and the form's own submit event, for example from the Enter key, share it, so neither can skip
  // the check. The button lies outside the form element and needs its own handler.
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
        <DraftNote isVisible={form.showsDraft} />
        <SpeechBubbles />
        <h2 className={styles.title}>{text('share_social')}</h2>
        {networkKeys.map((name) => {
          const { network, icon, hint } = networks[name];
          return (
            <div key={name} className={styles.link}>
              <Icon className={styles.icon} icon={icon} />
              <FormTextField
                control={control}
                name={name}
                hint={text(hint)}
                keyboard="url"
                rules={{
                  // A rule returns true for a valid value or else the message to display, such as
                  // "Facebook url is not valid".
                  validate: (typed) => isSocialLink(typed) || `${network} url is not valid`,
                }}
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
