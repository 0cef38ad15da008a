/*
 * Offers a menu that marks all notifications as read or deletes them all. A query for the newest
 * notifications decides whether the button is there and which options it has. Both bulk actions
 * share their options, and the query listens to `notificationUpdates`, so a reload announced there
 * also brings this menu up to date.
 */
import { IonButton } from '@ionic/react';
import { ellipsisVertical, mailOpenOutline, trashOutline } from 'ionicons/icons';
import { run } from '#/core/operations/run';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useQuery } from '#/core/state/useQuery';
import { useSharedRetry } from '#/core/state/useSharedRetry';
import { text } from '#/messages/text';
import { notificationUpdates } from '#/models/notifications/notificationUpdates';
import {
  deleteAllNotifications,
  fetchNotifications,
  markAllNotificationsRead,
} from '#/models/notifications/operations';
import { chooseOption } from '#/navigation/chooseOption';
import { confirm, DESTRUCTIVE_COLOR } from '#/navigation/confirm';
import { Icon } from '#/views/art/Icon';

/** If the response is lost, refetch the list to show the actual state. */
const bulkActionOptions = { showLoading: true, onError: () => notificationUpdates.reload() };

export function NotificationsMenu() {
  // The last notification may be read or deleted in another view.
  const newestNotifications = useQuery(fetchNotifications, 1, {
    invalidatedBy: notificationUpdates,
  });
  // A shared retry reloads this query only if it has no value yet, so a list that was already
  // loaded isn't requested again.
  useSharedRetry(() => {
    if (!newestNotifications.value) void newestNotifications.reload();
  });
  const [markAllRead] = useAsyncAction(() => run(markAllNotificationsRead), bulkActionOptions);
  const [deleteAll] = useAsyncAction(() => run(deleteAllNotifications), bulkActionOptions);
  // Deletes only after the user has confirmed. Marking as read has no such step.
  const clearNotifications = async () => {
    const isSure = await confirm({
      title: text('clear_all'),
      message: text('areYouSure'),
      mainButtonTitle: text('yes_delete'),
      mainButtonColor: DESTRUCTIVE_COLOR,
    });
    if (isSure) await deleteAll();
  };

  // While nothing is loaded, or after a failed first load, the list counts as empty and the button
  // is hidden. This return has to stay below the hooks, which React needs in the same order on
  // every render.
  const notifications = newestNotifications.value?.data ?? [];
  if (notifications.length === 0) return null;
  const markAllOption = {
    label: 'mark_all_as_need',
    icon: mailOpenOutline,
    act: markAllRead,
  } as const;
  const clearOption = { label: 'clear_all', icon: trashOutline, act: clearNotifications } as const;
  // With `read` values of 1, 0, 1 the menu has both options; with 1, 1 it can only clear.
  const isAnyUnread = notifications.some(({ read }) => read === 0);
  const openMenu = async () => {
    const selectedOption = await chooseOption(
      isAnyUnread ? [markAllOption, clearOption] : [clearOption],
    );
    // There may be no selected option, in which case nothing happens.
    await selectedOption?.act();
  };
  return (
    <IonButton aria-label={text('more_options')} onClick={openMenu}>
      <Icon slot="icon-only" icon={ellipsisVertical} />
    </IonButton>
  );
}
