/*
 * Checks where placeTooltip puts a bubble of 200 by 60 on a screen of 400 by 800. The table covers
 * the centered position, both margins and the switch to above.
 */
import { expect, test } from 'vitest';
import { placeTooltip } from './placement';

const screen = { width: 400, height: 800 };
const bubble = { width: 200, height: 60 };

test.each([
  [
    'below its target and centered',
    { left: 180, top: 100 },
    { side: 'below', left: 100, top: 136 },
  ],
  ['inside the left margin', { left: 0, top: 100 }, { side: 'below', left: 20, top: 136 }],
  ['inside the right margin', { left: 360, top: 100 }, { side: 'below', left: 180, top: 136 }],
  ['above if there is no space below', { left: 180, top: 700 }, { side: 'above', top: 624 }],
])('is placed %s', (_, corner, placement) => {
  const target = { ...corner, width: 40, height: 20 };
  expect(placeTooltip(target, bubble, screen)).toMatchObject(placement);
});

// The target ends at 110, so 200 - 110 - 16 - 20 leaves 54 below, and 90 - 16 - 20 leaves 54
// above. Both are less than 90.
test('stays below with a limited height if neither side has enough space', () => {
  const target = { left: 180, top: 90, width: 40, height: 20 };
  const placement = placeTooltip(target, { width: 200, height: 90 }, { width: 400, height: 200 });
  expect(placement).toMatchObject({ side: 'below', top: 126, maxHeight: 54 });
});
