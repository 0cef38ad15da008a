// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { useShieldedChange } from './useShieldedChange';

function Feed({ group }: { readonly group: string }) {
  useShieldedChange(group);
  return null;
}

it('shields the place of the press that has led to another group, and only then', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('main'));
  const show = (group: string) => act(async () => root.render(<Feed group={group} />));
  const shielded = () => [...document.body.children].map((each) => each.getAttribute('style'));

  await show('home');
  dispatchEvent(new PointerEvent('pointerdown', { clientX: 220, clientY: 419 }));
  await show('home');
  expect(shielded()).toEqual([]);
  await show('runners');
  expect(shielded()).toEqual([expect.stringContaining('220px 419px')]);
  await act(async () => root.unmount());
  expect(shielded()).toEqual([]);
});
