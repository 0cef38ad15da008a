import { IonButton, IonSpinner } from '@ionic/react';
import { useEffect, useState } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import styles from './StartupScreen.module.css';
import { FetchRemoteConfig, StartupBloc, StartupFailed } from './startupBloc';

/** Lies over the launch picture while the app finds out where to go. */
export function StartupScreen({ enter }: { readonly enter: () => Promise<void> }) {
  const bloc = useOwnedBloc(() => new StartupBloc(enter));
  const hasFailed = useBloc(bloc, (state) => state instanceof StartupFailed);
  const start = () => void bloc.add(new FetchRemoteConfig());
  useEffect(() => void bloc.add(new FetchRemoteConfig()), [bloc]);
  // Most starts are over by then, and a spinner would only hold them up.
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const waiting = setTimeout(() => setLate(true), 1500);
    return () => clearTimeout(waiting);
  }, []);

  return (
    <div className={styles.page}>
      {hasFailed && <IonButton onClick={start}>{text('try_again')}</IonButton>}
      {isLate && !hasFailed && <IonSpinner name="crescent" />}
    </div>
  );
}
