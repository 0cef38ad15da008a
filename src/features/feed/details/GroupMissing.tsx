import type { AppException } from '#/core/failures/appException';
import { useRetryTogether } from '#/core/state/retryTogether';
import { useObservable } from '#/core/state/useObservable';
import { NextPageError } from '#/views/list/states';
import type { Comments } from '../comments/useComments';

interface GroupMissingProps {
  readonly failure: AppException;
  readonly comments: Comments;
  readonly onRetry: () => void;
}

/** In place of the comment box, while it isn't known who may comment. What failed is said once. */
export function GroupMissing({ failure, comments, onRetry }: GroupMissingProps) {
  const isSaid = useObservable(comments.list, ({ status }) => status === 'firstPageError');
  if (isSaid) return <TriedWithTheComments onRetry={onRetry} />;
  return <NextPageError failure={failure} onRetry={onRetry} />;
}

function TriedWithTheComments({ onRetry }: { readonly onRetry: () => void }) {
  useRetryTogether(onRetry);
  return null;
}
