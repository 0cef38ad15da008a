import { preferences } from '#/core/preferences/preferences';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';

/** What the company calls its points. One without a word of its own has plain points. */
export const usePointsName = () => usePreference('pointsName') || text('point_text');

/** The same outside React. */
export const pointsName = () => preferences().get('pointsName') || text('point_text');
