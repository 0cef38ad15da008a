/*
 * Checks that icon indexes and URLs convert into each other by path alone, and what an input
 * without a matching icon returns.
 */
import { expect, it } from 'vitest';
import { builtInIconIndex, builtInIconUrl } from './builtInIcons';

it('identifies the built-in icon of a group by its path, on any host', () => {
  const pathOf = (index: number) => new URL(builtInIconUrl(index)).pathname;
  expect([0, 7, 8].map(pathOf)).toEqual([
    '/enterprise2/icons/company-board.png',
    '/enterprise2/icons/groupsDefaultIcons/groupdefault10.png',
    '/enterprise2/icons/groupsDefaultIcons/groupdefault12.png',
  ]);
  // There are nine icons with the indexes 0 to 8, so -1 and 9 are just outside.
  expect([-1, 9].map(builtInIconUrl)).toEqual(Array(2).fill(builtInIconUrl(0)));
  expect(builtInIconIndex(`https://pictures.example${pathOf(8)}?v=2`)).toBe(8);
  expect(['', 'https://pictures.example/us.png'].map(builtInIconIndex)).toEqual([-1, -1]);
});
