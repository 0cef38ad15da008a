import { run } from '#/core/operations/run';
import { anything, list, map, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { CommonBloc } from '#/core/state/commonBloc';

/** The user has opened what these notifications point to. */
export class UpdateNotificationEvent extends record('UpdateNotificationEvent', {
  notificationIdList: list(text()),
}) {}

/** A link is opened that came with a notification. */
export class NotificationNudgeEvent extends record('NotificationNudgeEvent', {
  uriParsed: anything(),
  params: map(),
}) {}

/** Any page may show notifications: its `CommonBloc` tells the service what became of them. */
export function answerNotificationEvents(page: CommonBloc): CommonBloc {
  page.on(UpdateNotificationEvent, ({ notificationIdList }) =>
    page.runGuarded(async () => {
      const { updateNotificationData } = await import('./operations');
      await run(updateNotificationData, notificationIdList);
    }),
  );
  page.on(NotificationNudgeEvent, ({ uriParsed, params }) =>
    page.runGuarded(async () => {
      const { updateInternalTracking } = await import('./operations');
      const link = String(uriParsed);
      await run(updateInternalTracking, { link, params: params as Record<string, string> });
    }),
  );
  return page;
}
