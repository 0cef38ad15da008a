/*
 * Shows a user's appreciations and awards on two tabs, each fed by its own paged query. The
 * selected tab decides which query is ready and which list is rendered, while both queries belong
 * to the page and so outlast a switch.
 */
import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { NoItemsFound } from '#/views/list/listStates';
import { NoResultView } from '#/views/loading/NoResultView';
import { RecognitionList } from './RecognitionList';
import { fetchAppreciationList, fetchAwardList, getRecognitionKey } from './recognition';

export function AllRecognitionsPage({ userId }: PageProps<'userRewardRecognitionsPage'>) {
  const [tab, setTab] = useState<'appreciations' | 'awards'>('appreciations');
  const isAwardsTab = tab === 'awards';
  // Both lists keep their items, so that the user can switch between them offline.
  const appreciations = usePagedQuery(fetchAppreciationList, userId, {
    idOf: getRecognitionKey,
    isReady: !isAwardsTab,
  });
  const awards = usePagedQuery(fetchAwardList, userId, {
    idOf: getRecognitionKey,
    isReady: isAwardsTab,
  });
  // The keys have to equal the values of `tab`, because `setTab` itself is the handler for a
  // selected tab.
  const labels = { appreciations: text('tab_appreciation'), awards: text('tab_award') };
  // Both branches render the same component in the same place. The `key` makes React mount a new
  // list on a switch instead of carrying the state of one tab over to the other.
  return (
    <AppScaffold
      background="canvas"
      title={text('reward_recognition')}
      tabs={{ labels, selected: tab, onSelect: setTab }}
    >
      {isAwardsTab ? (
        <RecognitionList
          key="awards"
          recognitions={awards}
          empty={<NoResultView list="awards" />}
        />
      ) : (
        <RecognitionList recognitions={appreciations} empty={<NoItemsFound />} />
      )}
    </AppScaffold>
  );
}
