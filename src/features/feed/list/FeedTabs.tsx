import { IonLabel, IonSegment, IonSegmentButton } from '@ionic/react';
import { usePreference } from '#/core/preferences/usePreference';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import type { FeedBloc } from '../feedBloc';
import { SetRecommended } from '../feedEvents';
import styles from './FeedTabs.module.css';

/** Chooses between all posts of the company and the recommended ones, where it has both. */
export function FeedTabs({ bloc }: { readonly bloc: FeedBloc }) {
  const hasRecommended = usePreference('show_relevant_feeds');
  const hasAll = usePreference('show_all_feeds');
  const { isRecommended, shouldFetchGroupSpecificFeed } = useBloc(bloc, (state) => state);
  if (shouldFetchGroupSpecificFeed || !hasRecommended || !hasAll) return null;
  return (
    <IonSegment
      mode="md"
      className={styles.tabs}
      value={isRecommended ? 'recommended' : 'all_updates'}
      onIonChange={({ detail }) =>
        bloc.add(new SetRecommended({ isRecommended: detail.value === 'recommended' }))
      }
    >
      {(['recommended', 'all_updates'] as const).map((tab) => (
        <IonSegmentButton key={tab} value={tab} mode="md" className={styles.tab}>
          <IonLabel>{text(tab)}</IonLabel>
        </IonSegmentButton>
      ))}
    </IonSegment>
  );
}
