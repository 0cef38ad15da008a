import { Updates } from '#/core/state/updates';

/** The user may have given, got or spent points: whoever shows how many there are asks again. */
export const pointUpdates = new Updates<object>();
