/*
 * Shows two tabs, each with its own paged query. The selected tab decides which query is ready,
 * which list is rendered, what a refresh reloads, and whether the app bar offers a search. The
 * floating button leads to the feed for giving a new recognition.
 */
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
import { NoResultView } from '#/views/loading/NoResultView';
import { CardList } from './CardList';
import { CoreValueCard } from './CoreValueCard';
import { NominationList } from './NominationList';
import styles from './RecognitionsPage.module.css';
import { useCoreValues, useNominations } from './useRecognitions';

/** Lists the nominations for awards, and the posts about core values. */
export function RecognitionsPage({ initialIndex }: PageProps<'appreciateScreen'>) {
  // `initialIndex` counts only for the first render: 1 opens the core values, and any other value
  // the awards. Later changes of the prop don't switch the tab.
  const [tab, setTab] = useState<'awards' | 'coreValues'>(
    initialIndex === 1 ? 'coreValues' : 'awards',
  );
  // Both lists keep their items, so that the user can switch between them offline.
  const nominations = useNominations({ isReady: tab === 'awards' });
  const coreValues = useCoreValues({ isReady: tab === 'coreValues' });
  // Refetches the visible list and leaves the other one alone.
  const reload = () => (tab === 'awards' ? nominations : coreValues).refetch();
  // The keys double as the values of `tab`, because `onSelect` passes the selected one to
  // `setTab`.
  const labels = { awards: text('awards'), coreValues: text('core_values') };
  // The search finds nominations by their nominator, so the core values tab doesn't offer it.
  const openSearch = () => void appNavigator().push(AppRouteInfo.nominatorSearchScreen());
  // The two branches at the end have different component types. React therefore mounts a new
  // `CardList` when the tab changes, which is what scrolls the page to the top.
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <CommonAppBar
          title={text('past_recognitions')}
          onSearch={tab === 'awards' ? openSearch : undefined}
        />
      }
      tabs={{ labels, selected: tab, onSelect: setTab }}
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
        <CardList pagination={coreValues} empty={<NoResultView list="coreValues" />}>
          {(post) => <CoreValueCard post={post} />}
        </CardList>
      )}
    </AppScaffold>
  );
}
