/*
 * Publishes changes to the signed-in user's profile, such as a new photo.
 */
import { UpdateChannel } from '#/core/updates/updateChannel';
import type { ProfileUserEntity } from './records';

export const ownProfileUpdates = new UpdateChannel<ProfileUserEntity>();
