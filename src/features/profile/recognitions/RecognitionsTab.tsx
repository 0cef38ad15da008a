/*
 * Shows the recognitions of a person on the profile, or a picture with a message if there are
 * none. The query comes from the caller, and this tab only renders its states. Both ways out of
 * the tab, a card and the button for the full list, go through `closeAndRun`.
 */
import { IonButton } from '@ionic/react';
import type { Query } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Trophy } from '#/views/art/Trophy';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { LatestRecognition } from './LatestRecognition';
import { PostLink } from './PostLink';
import styles from './RecognitionsTab.module.css';
import { getRecognitionKey, type Recognition } from './recognition';

interface RecognitionsTabProps {
  readonly query: Query<readonly Recognition[]>;
  /**
   * Needed only for the first name in the message of an empty list. The full list is opened with
   * `userId` instead.
   */
  readonly person: ProfileUserEntity;
  readonly userId: string;
  readonly closeAndRun: (action: () => unknown) => void;
}

export function RecognitionsTab({ query, person, userId, closeAndRun }: RecognitionsTabProps) {
  // The navigation is passed as a function, not run here, so that `closeAndRun` can close the
  // profile before the new page is pushed.
  const seeAll = () =>
    closeAndRun(() => appNavigator().push(AppRouteInfo.userRewardRecognitionsPage({ userId })));
  // An empty array counts as a loaded result and gets its own view, without the button for the
  // full list. In the message, the name is joined directly to the translated text, with no space
  // added here.
  return (
    <QueryView
      query={query}
      loading={<LoadingPlaceholderList tile="avatarAndThreeBars" count={5} />}
    >
      {(recognitions) =>
        recognitions.length === 0 ? (
          <EmptyState
            picture={<Trophy />}
            message={`${person.employeeFirstName}${text('no_appreciations')}`}
          />
        ) : (
          <>
            <div className={styles.latest}>
              {recognitions.map((recognition) => (
                <PostLink
                  key={getRecognitionKey(recognition)}
                  recognition={recognition}
                  closeAndRun={closeAndRun}
                >
                  <LatestRecognition {...recognition} />
                </PostLink>
              ))}
            </div>
            <IonButton expand="block" className={styles.all} onClick={seeAll}>
              {text('see_all')}
            </IonButton>
          </>
        )
      }
    </QueryView>
  );
}
