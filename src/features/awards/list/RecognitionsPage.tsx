import { IonButton } from '@ionic/react';
import { ribbon } from 'ionicons/icons';
import { useState } from 'react';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openAppreciateFeed } from '#/navigation/openPath';
import type { PageProps } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { Tabs } from '#/views/small/Tabs';
import { CoreValueList } from './CoreValueList';
import { NominationList } from './NominationList';
import styles from './RecognitionsPage.module.css';
import { useCoreValues, useNominations } from './useRecognitions';

type Tab = 'awards' | 'coreValues';

/** The awards that colleagues were nominated for, and what they were thanked for. */
export function RecognitionsPage({ initialIndex }: PageProps<'appreciateScreen'>) {
  const [tab, setTab] = useState<Tab>(initialIndex === 1 ? 'coreValues' : 'awards');
  const [seen, setSeen] = useState<readonly Tab[]>([tab]);
  const show = (chosen: Tab) => {
    setTab(chosen);
    setSeen([...seen, chosen]);
  };
  // Each stays as it was while the other shows.
  const nominations = useNominations({ isReady: seen.includes('awards') });
  const coreValues = useCoreValues({ isReady: seen.includes('coreValues') });
  const reload = () => (tab === 'awards' ? nominations : coreValues).reload();
  const labels = { awards: text('awards'), coreValues: text('core_values') };
  const search = () => void appNavigator().push(AppRouteInfo.nominatorSearchScreen());
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <>
          <CommonAppBar
            title={text('past_recognitions')}
            onSearch={tab === 'awards' ? search : undefined}
          />
          <Tabs labels={labels} selected={tab} onSelect={show} isWide />
        </>
      }
      floatingButton={
        <IonButton shape="round" className={styles.recognise} onClick={openAppreciateFeed}>
          <Icon slot="start" icon={ribbon} />
          {text('recognise')}
        </IonButton>
      }
      onRefresh={reload}
    >
      {tab === 'awards' ? (
        <NominationList nominations={nominations} />
      ) : (
        <CoreValueList posts={coreValues} />
      )}
    </AppScaffold>
  );
}
