import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { BrowserWindow } from '#/views/art/BrowserWindow';
import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import styles from './ScreenNotFoundPage.module.css';

interface ScreenNotFoundPageProps {
  /** The link leads to something that only the website can do. */
  readonly adminUrl?: boolean;
  readonly close: () => void;
}

/** Where a link ends that the app can't follow. */
export function ScreenNotFoundPage({ adminUrl = false, close }: ScreenNotFoundPageProps) {
  return (
    <AppScaffold>
      <div className={styles.page}>
        <h1 className={styles.heading}>{text('oops')}</h1>
        {adminUrl ? <BrowserWindow /> : <Signpost />}
        <h2 className={styles.heading}>
          {text(adminUrl ? 'we_sincerely_apologise' : 'something_wrong_here')}
        </h2>
        <p className={styles.explanation}>
          {text(adminUrl ? 'action_not_available_sub_title' : 'page_not_found_description')}
        </p>
        <IonButton onClick={close}>{text('go_back')}</IonButton>
      </div>
    </AppScaffold>
  );
}
