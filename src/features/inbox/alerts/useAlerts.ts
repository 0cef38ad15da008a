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

  /** Disables the alert at once, and enables it again on failure. Several requests can be in flight. */
  function archive(alert: DatumNotification): void {
    const { id } = alert;
    const task = async () => {
      await run(updateNotificationStatus, alert);
      pendingAlerts.remove(id);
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
    isRemoved: ({ id }: DatumNotification) => tab === 'pending' && archivedIds.includes(id),
  };
}
