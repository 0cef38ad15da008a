// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '../appNavigator';
import { AccessGate } from './AccessGate';

// React expects this flag wherever `act` is used, and logs warnings without it.
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

it.each([
  ['stays open if it has unsaved text', true],
  ['closes', false],
])('when the user loses the permission, a page %s', async (_, isWriting) => {
  new MemoryBackend({});
  await preferences().set('group_access', true);
  const navigator = appNavigator();
  void navigator.push(AppRouteInfo.createGroupScreen());
  // `AccessGate` checks only that a guard exists, so its answer doesn't matter here.
  if (isWriting) navigator.root.top?.setLeaveGuard(async () => false);
  const screen = document.createElement('div');
  const root = createRoot(screen);
  // The first render must happen with the permission, because the gate stays open only if it was
  // open before.
  await act(async () => root.render(<AccessGate needs="groups">Owls</AccessGate>));
  expect(screen.textContent).toBe('Owls');
  await act(() => preferences().set('group_access', false));
  // Without a guard, any text other than "Owls" passes, so the wording of the message can change
  // freely.
  expect(screen.textContent === 'Owls').toBe(isWriting);
  await act(async () => root.unmount());
});
