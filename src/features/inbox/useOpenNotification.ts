import { run } from '#/core/operations/run';
import { useGuard } from '#/core/state/useGuard';
import { updateReadStatus } from '#/models/notifications/operations';
import type { DatumNotification } from '#/models/notifications/records';
import { openLink } from '#/navigation/links/openLink';

export function useOpenNotification({ id, read, listingParams }: DatumNotification): () => void {
  const guard = useGuard();
  const { link } = listingParams;
  return () => {
    // If the request fails, the notification stays unread, and the next tap retries it.
    if (read === 0)
      void guard(() => run(updateReadStatus, { id, isRead: true }), { reportError: 'never' });
    if (link) void openLink(link, { allowsRelative: true, fromNotification: true });
  };
}
