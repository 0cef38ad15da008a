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
  /** Loads the signed-in user and opens the main page. */
  readonly openMainPage: () => Promise<void>;
  readonly signOut: () => void;
}

/** Starts the app. Covers the launch screen with a spinner or an error. */
export function StartupScreen({ openMainPage, signOut }: StartupScreenProps) {
  const bloc = useOwnedBloc(() => new StartupBloc(openMainPage));
  const failure = useBloc(bloc, (state) => state instanceof StartupFailed && state.message);
  const start = () => void bloc.add(new FetchRemoteConfig());
  // Start before the first paint. `useEffect` would run after it.
  useLayoutEffect(() => void bloc.add(new FetchRemoteConfig()), [bloc]);
  // Show the spinner late, because most starts are faster and rendering it would delay them.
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
