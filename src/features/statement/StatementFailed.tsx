import type { AppException } from '#/core/failures/appException';
import { RemoteException } from '#/core/failures/remoteException';
import { FirstPageError } from '#/views/list/listStates';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';

interface StatementFailedProps {
  readonly failure: AppException;
  readonly onRetry: () => void;
}

/**
 * Shows why the statement can't be loaded. An empty list would mean that the user never had points.
 */
export function StatementFailed({ failure, onRetry }: StatementFailedProps) {
  const isForbidden = failure instanceof RemoteException && failure.httpErrorCode === FORBIDDEN;
  if (isForbidden) return <NoPageAccessView />;
  return <FirstPageError failure={failure} retryLabel="retry" onRetry={onRetry} />;
}

const FORBIDDEN = 403;
