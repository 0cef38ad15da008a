// @vitest-environment happy-dom
import { act, useState } from 'react';
import { expect, it } from 'vitest';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { renderHookOnPage } from './testing/renderHookOnPage';
import { useLeaveGuard } from './useLeaveGuard';

it('disables the swipe back while the page or its sheet has unsaved changes', async () => {
  new MemoryBackend({});
  document.body.innerHTML = '<ion-app><ion-nav></ion-nav></ion-app>';
  const pages = document.querySelector<HTMLIonNavElement>('ion-nav');
  const fill = await renderHookOnPage(() => {
    const [isFilled, setFilled] = useState({ page: true, sheet: true });
    useLeaveGuard(isFilled.page);
    useLeaveGuard(isFilled.sheet);
    return setFilled;
  });
  expect(pages?.swipeGesture).toBe(false);
  await act(async () => fill.current({ page: true, sheet: false }));
  expect(pages?.swipeGesture).toBe(false);
  await act(async () => fill.current({ page: false, sheet: false }));
  expect(pages?.swipeGesture).toBe(true);
});
