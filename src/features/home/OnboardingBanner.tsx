/*
 * Shows a banner that asks for confirmation when pressed and then requests the email through the
 * home bloc. The same event type serves two purposes, told apart by `whichApi`: `init` loads the
 * state, `sent link` requests the link.
 */
import { chevronForward, desktopOutline } from 'ionicons/icons';
import { useRefetch } from '#/core/state/useRefetch';
import { text } from '#/messages/text';
import { confirm } from '#/navigation/confirm';
import { Icon } from '#/views/art/Icon';
import type { HomeBloc } from './homeBloc';
import styles from './OnboardingBanner.module.css';
import { GetSuperAdminDataApi } from './records';

/** Offers administrators a link to the website by email. The setup can only be finished there. */
export function OnboardingBanner({ bloc }: { readonly bloc: HomeBloc }) {
  // This runs only while the banner is mounted, that is, while the setup is pending.
  useRefetch(() => bloc.add(new GetSuperAdminDataApi({ whichApi: 'init' })));
  const offerLink = async () => {
    const isWanted = await confirm({
      title: text('continue_setup_on_the_web'),
      message: text('onboading_subtitle'),
      mainButtonTitle: text('email_me_link'),
      secondButtonTitle: text('remind_me_later'),
    });
    // After a refusal nothing is sent or stored here, so the banner stays and can be pressed
    // again.
    if (isWanted) await bloc.add(new GetSuperAdminDataApi({ whichApi: 'sent link' }));
  };
  return (
    <button type="button" className={styles.banner} onClick={offerLink}>
      <Icon icon={desktopOutline} />
      <span className={styles.text}>{text('tv_on_boarding')}</span>
      <Icon icon={chevronForward} flipRtl />
    </button>
  );
}
