import { UpdateChannel } from '#/core/updates/updateChannel';
import type { ProfileUserEntity } from './records';

/** Updates of the signed-in user's profile. */
export const ownProfileUpdates = new UpdateChannel<ProfileUserEntity>();
