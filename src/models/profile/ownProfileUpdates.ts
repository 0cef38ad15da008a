import { Updates } from '#/core/state/updates';
import type { ProfileUserEntity } from './records';

/** What becomes of the signed-in user's own profile. There is but one. */
export const ownProfileUpdates = new Updates<ProfileUserEntity>();
