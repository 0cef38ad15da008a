import { run } from '#/core/operations/run';
import { useGuard } from '#/core/state/useGuard';
import { updateNotificationData } from '#/models/notifications/operations';
import { openLink } from '#/navigation/links/openLink';

/** Returns a function that opens a link, and then reports this to the backend. */
export function useOpenAndReport(id: string, link: string): () => Promise<void> {
  const guard = useGuard();
  return async () => {
    await openLink(link, { allowsRelative: true, fromNotification: true });
    await guard(() => run(updateNotificationData, [id]), { reportError: 'never' });
  };
}
