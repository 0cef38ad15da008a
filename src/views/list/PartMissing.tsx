import type { AppException } from '#/core/failures/appException';
import type { Observable } from '#/core/observable';
import type { PagedItems } from '#/core/paging/pagedItems';
import { useRetryTogether } from '#/core/state/retryTogether';
import { useObservable } from '#/core/state/useObservable';
import { NextPageError } from './states';

interface PartMissingProps {
  readonly failure: AppException;
  readonly onRetry: () => void;
  /** The page's list: should it have failed as well, it says so for both. */
  readonly list: Observable<PagedItems<unknown>>;
}

/** In place of what has not loaded beside a list. */
export function PartMissing({ failure, onRetry, list }: PartMissingProps) {
  const isSaid = useObservable(list, ({ status }) => status === 'firstPageError');
  if (isSaid) return <TriedWithTheList onRetry={onRetry} />;
  return <NextPageError failure={failure} onRetry={onRetry} />;
}

function TriedWithTheList({ onRetry }: Pick<PartMissingProps, 'onRetry'>) {
  useRetryTogether(onRetry);
  return null;
}
