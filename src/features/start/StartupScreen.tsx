import { IonButton } from '@ionic/react';
import { useLayoutEffect, useState } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { useTimeout } from '#/core/state/useTimeout';
import { text } from '#/messages/text';
import { Spinner } from '#/views/loading/Spinner';
import styles from './StartupScreen.module.css';
import { FetchRemoteConfig, StartupBloc, StartupFailed } from './startupBloc';

interface StartupScreenProps {
  /** Shows the main page when the user is signed in. */
  readonly openMainPage: () => Promise<void>;
  /** Leads to the welcome page, where another account can sign in. */
  readonly signOut: () => void;
}

/** Lies over the launch picture while the app finds out where to go. */
export function StartupScreen({ openMainPage, signOut }: StartupScreenProps) {
  const bloc = useOwnedBloc(() => new StartupBloc(openMainPage));
  const failure = useBloc(bloc, (state) => state instanceof StartupFailed && state.message);
  const start = () => void bloc.add(new FetchRemoteConfig());
  // Not only after the first picture has been drawn, as other effects.
  useLayoutEffect(() => void bloc.add(new FetchRemoteConfig()), [bloc]);
  // Most starts are over by then, and a spinner would only hold them up.
  const [isLate, setLate] = useState(false);
  useTimeout(() => setLate(true), 1500);

  return (
    <div className={styles.page}>
      {failure && (
        <div className={styles.failure} role="alert">
          <p dir="auto">{failure}</p>
          <IonButton onClick={start}>{text('try_again')}</IonButton>
          <IonButton fill="clear" onClick={signOut}>
            {text('logout')}
          </IonButton>
        </div>
      )}
      {isLate && !failure && <Spinner />}
    </div>
  );
}
