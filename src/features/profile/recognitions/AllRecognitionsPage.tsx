import { useState } from 'react';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { NoItemsFound } from '#/views/list/states';
import { NoResultView } from '#/views/loading/NoResultView';
import { Tabs } from '#/views/small/Tabs';
import styles from './AllRecognitionsPage.module.css';
import { RecognitionList } from './RecognitionList';
import { appreciationsOf, awardsOf } from './recognition';

const lists = {
  appreciations: { question: appreciationsOf, empty: <NoItemsFound /> },
  awards: { question: awardsOf, empty: <NoResultView list="awards" /> },
};

/** All appreciations and awards that a colleague has received. */
export function AllRecognitionsPage({ userId }: PageProps<'userRewardRecognitionsPage'>) {
  const [shown, setShown] = useState<keyof typeof lists>('appreciations');
  const labels = { appreciations: text('tab_appreciation'), awards: text('tab_award') };
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <>
          <CommonAppBar title={text('reward_recognition')} />
          <div className={styles.tabs}>
            <Tabs labels={labels} selected={shown} onSelect={setShown} isWide />
          </div>
        </>
      }
    >
      <RecognitionList key={shown} userId={userId} {...lists[shown]} />
    </AppScaffold>
  );
}
