import { UpdateChannel } from '#/core/updates/updateChannel';
import type { DatumNotification } from './records';

/** Updates of notifications. Use `reload` if the user may have done what a notification asks for. */
export const notificationUpdates = new UpdateChannel<DatumNotification, 'id'>('id');
