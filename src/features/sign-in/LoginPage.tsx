import { IonProgressBar } from '@ionic/react';
import { useEffect } from 'react';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LanguageRow } from './LanguageRow';
import styles from './LoginPage.module.css';
import { LoginBloc } from './loginBloc';
import { LoginInitEvent } from './loginState';
import { SignInPanel } from './SignInPanel';
import { WelcomeIllustration } from './WelcomeIllustration';

interface LoginPageProps {
  /** Opens the main page after the sign-in. */
  readonly enter: () => Promise<void>;
  /** Whether a sign-in link is being processed. */
  readonly isEntering: boolean;
  /** Why the user was signed out, or why a sign-in link has failed. */
  readonly notice: string;
  /** The name of the language, in that language. */
  readonly language: string;
  readonly onLanguagePressed: () => void;
}

/** The welcome page for users who aren't signed in. */
export function LoginPage(props: LoginPageProps) {
  const bloc = useOwnedBloc(() => new LoginBloc(props.enter));
  useEffect(() => void bloc.add(new LoginInitEvent()), [bloc]);

  return (
    <AppScaffold background="canvas" isFullWidth>
      <div className={styles.page}>
        <div className={styles.welcome}>
          <WelcomeIllustration />
          <h1 className={styles.name}>{text('app_name')}</h1>
          {props.isEntering && <IonProgressBar className={styles.progress} type="indeterminate" />}
        </div>
        {!props.isEntering && (
          <SignInPanel bloc={bloc} notice={props.notice}>
            <LanguageRow language={props.language} onPress={props.onLanguagePressed} />
          </SignInPanel>
        )}
      </div>
    </AppScaffold>
  );
}
