import { preferences } from '#/core/preferences/preferences';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';

export const usePointsName = () => usePreference('pointsName') || text('point_text');

/** Like `usePointsName`, but for code outside of React components. */
export const pointsName = () => preferences().get('pointsName') || text('point_text');
