import { run } from '#/core/operations/run';
import { list, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { CommonBloc } from '#/core/state/commonBloc';
import { updateNotificationData } from './operations';

/** The user has opened what these notifications point to. */
export class UpdateNotificationEvent extends record('UpdateNotificationEvent', {
  notificationIdList: list(text()),
}) {}

/** Any page may show notifications: its `CommonBloc` tells the service which were opened. */
export function answerNotificationEvents(page: CommonBloc): CommonBloc {
  page.on(UpdateNotificationEvent, ({ notificationIdList }) =>
    page.runGuarded(() => run(updateNotificationData, notificationIdList)),
  );
  return page;
}
