import { UpdateChannel } from '#/core/updates/updateChannel';
import type { ProfileUserEntity } from './records';

/** What becomes of the signed-in user's own profile. There is but one. */
export const ownProfileUpdates = new UpdateChannel<ProfileUserEntity>();
