import { UpdateChannel } from '#/core/updates/updateChannel';
import type { DatumNotification } from './records';

/** What is learnt of notifications; with `reload`, the user may have done what one invites to. */
export const notificationUpdates = new UpdateChannel<DatumNotification, 'id'>('id');
