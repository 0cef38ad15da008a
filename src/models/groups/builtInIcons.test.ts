import { expect, it } from 'vitest';
import { builtInIconAddress, builtInIconAt } from './builtInIcons';

it('a group’s built-in picture is known by its path, on whichever host it lies', () => {
  const pathOf = (index: number) => new URL(builtInIconAddress(index)).pathname;
  expect([0, 7, 8].map(pathOf)).toEqual([
    '/enterprise2/icons/company-board.png',
    '/enterprise2/icons/groupsDefaultIcons/groupdefault10.png',
    '/enterprise2/icons/groupsDefaultIcons/groupdefault12.png',
  ]);
  expect([-1, 9].map(builtInIconAddress)).toEqual(Array(2).fill(builtInIconAddress(0)));
  expect(builtInIconAt(`https://pictures.example${pathOf(8)}?v=2`)).toBe(8);
  expect(['', 'https://pictures.example/us.png'].map(builtInIconAt)).toEqual([-1, -1]);
});
