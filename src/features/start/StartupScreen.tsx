import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import { AppScaffold } from '#/views/frame/AppScaffold';
import styles from './StartupScreen.module.css';
import { FetchRemoteConfig, StartupBloc, StartupFailed } from './startupBloc';

const partner = 'Pelto';

/** The first thing that shows, while the app finds out where to go. */
export function StartupScreen({ enter }: { readonly enter: () => Promise<void> }) {
  const bloc = useOwnedBloc(() => new StartupBloc(enter));
  const hasFailed = useBloc(bloc, (state) => state instanceof StartupFailed);
  const start = () => void bloc.add(new FetchRemoteConfig());
  useEffect(() => void bloc.add(new FetchRemoteConfig()), [bloc]);

  return (
    <AppScaffold>
      <div className={styles.page}>
        <AppLogo size={64} />
        {hasFailed && <IonButton onClick={start}>{text('try_again')}</IonButton>}
        <p className={styles.partner}>
          {text('powered_by')} <strong>{partner}</strong>
        </p>
      </div>
    </AppScaffold>
  );
}
