/*
 * Renders an apology with a single button for leaving. The adminUrl flag switches picture, title
 * and message together, so that they tell the same story. AppWebViewPage also shows this page when
 * it gets no URL, and leaves the flag unset, which selects the signpost.
 */
import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { BrowserWindow } from '#/views/art/BrowserWindow';
import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { EmptyState } from '#/views/loading/EmptyState';
import styles from './ScreenNotFoundPage.module.css';

interface ScreenNotFoundPageProps {
  /** Whether the link leads to a function that only the website has. */
  readonly adminUrl?: boolean;
  /**
   * The page doesn't navigate by itself, so whoever shows it decides where the button leads.
   */
  readonly close: () => void;
}

/** Shown for links that the app can't open. */
export const ScreenNotFoundPage = ({ adminUrl = false, close }: ScreenNotFoundPageProps) => (
  <AppScaffold>
    <div className={styles.page}>
      <h1 className={styles.heading}>{text('oops')}</h1>
      <EmptyState
        picture={adminUrl ? <BrowserWindow /> : <Signpost />}
        title={text(adminUrl ? 'we_sincerely_apologise' : 'something_wrong_here')}
        message={text(adminUrl ? 'action_not_available_sub_title' : 'page_not_found_description')}
        action={<IonButton onClick={close}>{text('go_back')}</IonButton>}
      />
    </div>
  </AppScaffold>
);
