import { IonButton } from '@ionic/react';
import { ellipsisVertical, mailOpenOutline, trashOutline } from 'ionicons/icons';
import { run } from '#/core/operations/run';
import { useRetryTogether } from '#/core/state/retryTogether';
import { useQuery } from '#/core/state/useQuery';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { notificationUpdates } from '#/models/notifications/notificationUpdates';
import {
  deleteAllNotifications,
  fetchNotifications,
  markAllNotificationsRead,
} from '#/models/notifications/operations';
import { chooseOption } from '#/navigation/chooseOption';
import { confirm, LOSS_COLOR } from '#/navigation/confirm';
import { Icon } from '#/views/art/Icon';

/** Should the answer get lost, the list shows what came of it. */
const forAll = { showLoading: true, onError: () => notificationUpdates.reload() };

/** What can be done with all notifications at once; it shows as long as there is something to do. */
export function NotificationsMenu() {
  // One that is read or deleted elsewhere may be the last.
  const newest = useQuery(fetchNotifications, 1, { outdatedBy: notificationUpdates });
  useRetryTogether(() => {
    if (!newest.value) void newest.reload();
  });
  const [markAllRead] = useWork(() => run(markAllNotificationsRead), forAll);
  const [deleteAll] = useWork(() => run(deleteAllNotifications), forAll);
  const clear = async () => {
    const isSure = await confirm({
      title: text('clear_all'),
      message: text('areYouSure'),
      mainButtonTitle: text('yes_delete'),
      mainButtonColor: LOSS_COLOR,
    });
    if (isSure) await deleteAll();
  };

  const notifications = newest.value?.data ?? [];
  if (notifications.length === 0) return null;
  const marking = {
    label: 'mark_all_as_need',
    icon: mailOpenOutline,
    act: markAllRead,
  } as const;
  const clearing = { label: 'clear_all', icon: trashOutline, act: clear } as const;
  const isAnyUnread = notifications.some(({ read }) => read === 0);
  const open = async () => {
    const chosen = await chooseOption(isAnyUnread ? [marking, clearing] : [clearing]);
    await chosen?.act();
  };
  return (
    <IonButton aria-label={text('more_options')} onClick={open}>
      <Icon slot="icon-only" icon={ellipsisVertical} />
    </IonButton>
  );
}
