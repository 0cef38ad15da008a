// @vitest-environment happy-dom
import { act, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { usePictureSource } from './usePictureSource';

/**
 * Must be directly loadable, because only then does a retry go back to the URL itself instead of
 * the cache.
 */
const url = 'https://i.ytimg.com/vi/1/0.jpg';

function Photo() {
  const image = useRef<HTMLImageElement>(null);
  const { source, onFailure } = usePictureSource(url, image);
  return <img ref={image} src={source} alt="" onError={onFailure} />;
}

it('retries a picture with its own URL after reconnecting', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const { network } = new MemoryBackend({});
  await act(async () => createRoot(document.body).render(<Photo />));
  const image = document.querySelector('img');
  const fail = () => act(async () => void image?.dispatchEvent(new Event('error')));
  // The first failure switches from the URL to the cache. The second marks the picture as missing,
  // which removes `src`. Reconnecting then resets both states.
  await fail();
  await fail();
  expect(image?.getAttribute('src')).toBeNull();
  await act(async () => network.change('wifi'));
  expect(image?.getAttribute('src')).toBe(url);
});
