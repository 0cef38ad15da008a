import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { NoItemsFound } from '#/views/list/listStates';
import { NoResultView } from '#/views/loading/NoResultView';
import { RecognitionList } from './RecognitionList';
import { fetchAppreciationList, fetchAwardList, getRecognitionKey } from './recognition';

/** All appreciations and awards that a colleague has received. */
export function AllRecognitionsPage({ userId }: PageProps<'userRewardRecognitionsPage'>) {
  const [shown, setShown] = useState<'appreciations' | 'awards'>('appreciations');
  const hasAwards = shown === 'awards';
  // Each keeps what it has, so that the user can go back to it without a network.
  const appreciations = usePagedQuery(fetchAppreciationList, userId, {
    idOf: getRecognitionKey,
    isReady: !hasAwards,
  });
  const awards = usePagedQuery(fetchAwardList, userId, {
    idOf: getRecognitionKey,
    isReady: hasAwards,
  });
  const labels = { appreciations: text('tab_appreciation'), awards: text('tab_award') };
  return (
    <AppScaffold
      background="canvas"
      title={text('reward_recognition')}
      tabs={{ labels, selected: shown, onSelect: setShown }}
    >
      {hasAwards ? (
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
