import { IonButton, IonSpinner } from '@ionic/react';
import { useEffect } from 'react';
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

  return (
    <div className={styles.page}>
      {hasFailed ? (
        <IonButton onClick={start}>{text('try_again')}</IonButton>
      ) : (
        <IonSpinner name="crescent" className={styles.late} />
      )}
    </div>
  );
}
