/*
 * Chooses between two views of a query. One that has stopped loading without a value gets the
 * retry view; all others go to `QueryView`, including a query that still has an earlier value
 * after a failed reload.
 */
import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { useRetryTogether } from '#/core/state/retryTogether';
import type { Query } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { Signpost } from '#/views/art/Signpost';
import { EmptyState } from '#/views/loading/EmptyState';
import { QueryView } from '#/views/query/QueryView';

interface SurveyQueryViewProps<T> {
  readonly query: Query<T>;
  readonly children: (answer: T) => ReactNode;
}

/** As `QueryView`, in the words that surveys have for trying again. */
export const SurveyQueryView = <T,>({ query, children }: SurveyQueryViewProps<T>) =>
  query.value === undefined && !query.isLoading ? (
    <Failed onRetry={() => void query.reload()} />
  ) : (
    <QueryView query={query}>{children}</QueryView>
  );

/**
 * A component of its own, so that its hook runs only while the failure is shown. The parent, which
 * decides about that, calls no hooks.
 */
function Failed({ onRetry }: { readonly onRetry: () => void }) {
  const retry = useRetryTogether(onRetry);
  return (
    <EmptyState
      picture={<Signpost />}
      message={text('something_went_wrong')}
      action={<IonButton onClick={retry}>{text('retry')}</IonButton>}
    />
  );
}
