import { preferences } from '#/core/preferences/preferences';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';

/** Returns the company's name for points. */
export const usePointsName = () => usePreference('pointsName') || text('point_text');

/** Returns the same as `usePointsName`, but outside of React. */
export const pointsName = () => preferences().get('pointsName') || text('point_text');
