import { useState } from 'react';
import { run } from '#/core/operations/run';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useGuard } from '#/core/state/useGuard';
import { text } from '#/messages/text';
import { notificationUpdates } from '#/models/notifications/notificationUpdates';
import { getRecommendations, updateNotificationStatus } from '#/models/notifications/operations';
import type { DatumNotification } from '#/models/notifications/records';
import { appNavigator } from '#/navigation/appNavigator';

type Tab = 'pending' | 'reviewed';

export function useAlerts(tab: Tab) {
  const tabOptions = (tabName: Tab) => ({
    isReady: tab === tabName,
    updatedBy: notificationUpdates,
  });
  const pendingAlerts = usePagedQuery(
    getRecommendations,
    { dismissed: false },
    tabOptions('pending'),
  );
  const reviewedAlerts = usePagedQuery(
    getRecommendations,
    { dismissed: true },
    tabOptions('reviewed'),
  );
  const guard = useGuard();
  const [archivedIds, setArchivedIds] = useState<readonly string[]>([]);

  /**
   * Marks the alert as reviewed at once, and undoes this on failure. Several requests can be in flight. The alert
   * stays in the list until that is loaded again, so that the next one doesn't move under the user's finger.
   */
  function archive(alert: DatumNotification): void {
    const { id } = alert;
    const task = async () => {
      await run(updateNotificationStatus, alert);
      appNavigator().showSuccessSnackBar(text('moved_to_reviewed'), { hasCloseButton: true });
    };
    void guard(task, {
      isUserWaiting: true,
      onStart: () => setArchivedIds((ids) => [...ids, id]),
      onError: () => setArchivedIds((ids) => ids.filter((archivedId) => archivedId !== id)),
    });
  }

  return {
    pending: pendingAlerts,
    reviewed: reviewedAlerts,
    archive,
    isArchived: ({ id }: DatumNotification) => archivedIds.includes(id),
  };
}
