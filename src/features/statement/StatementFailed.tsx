import type { AppException } from '#/core/failures/appException';
import { RemoteException } from '#/core/failures/remoteException';
import { FirstPageError } from '#/views/list/listStates';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';

interface StatementFailedProps {
  readonly failure: AppException;
  readonly onRetry: () => void;
}

/** Says why there is no statement: an empty one would mean that nothing was ever earned. */
export function StatementFailed({ failure, onRetry }: StatementFailedProps) {
  const isForbidden = failure instanceof RemoteException && failure.httpErrorCode === FORBIDDEN;
  if (isForbidden) return <NoPageAccessView />;
  return <FirstPageError failure={failure} retryLabel="retry" onRetry={onRetry} />;
}

const FORBIDDEN = 403;
