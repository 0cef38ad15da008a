import { IonButton } from '@ionic/react';
import type { AppException } from '#/core/failures/appException';
import { RemoteException } from '#/core/failures/remoteException';
import { text } from '#/messages/text';
import { PaperBoat } from '#/views/art/PaperBoat';
import { FirstPageError } from '#/views/list/states';
import { EmptyState } from '#/views/loading/EmptyState';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';

interface StatementFailedProps {
  readonly failure: AppException;
  readonly onRetry: () => void;
}

/** Says why there is no statement: an empty one would mean that nothing was ever earned. */
export function StatementFailed({ failure, onRetry }: StatementFailedProps) {
  const remote = failure instanceof RemoteException ? failure : undefined;
  if (remote?.httpErrorCode === FORBIDDEN) return <NoPageAccessView />;
  if (!remote?.isConnectionTrouble) return <FirstPageError onRetry={onRetry} />;
  return (
    <EmptyState
      picture={<PaperBoat />}
      message={text('no_internet_message')}
      action={<IonButton onClick={onRetry}>{text('retry')}</IonButton>}
    />
  );
}

const FORBIDDEN = 403;
