import { IonSpinner } from '@ionic/react';
import { type ReactNode, useEffect } from 'react';
import { CommonBloc } from '#/core/state/commonBloc';
import { useBloc } from '#/core/state/useBloc';
import { CommonBlocContext, useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { answerNotificationEvents } from '#/models/notifications/pageEvents';
import { failureQueue } from './failureDisplay';
import styles from './PageFrame.module.css';

/**
 * What every page and sheet stands in: the holders made inside show their loader and their failures
 * here, and nowhere else.
 */
export function PageFrame({ children }: { readonly children: ReactNode }) {
  const commonBloc = useOwnedBloc(() => answerNotificationEvents(new CommonBloc()));
  useEffect(() => failureQueue().watch(commonBloc), [commonBloc]);
  return (
    <CommonBlocContext value={commonBloc}>
      {children}
      <PageLoader commonBloc={commonBloc} />
    </CommonBlocContext>
  );
}

function PageLoader({ commonBloc }: { readonly commonBloc: CommonBloc }) {
  const isLoading = useBloc(commonBloc, (state) => state.isLoading);
  if (!isLoading) return null;
  return (
    <div className={styles.loader} role="status" aria-label={text('please_wait')}>
      <IonSpinner name="crescent" />
    </div>
  );
}
