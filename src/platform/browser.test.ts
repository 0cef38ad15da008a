import { expect, it, vi } from 'vitest';
import { createBrowser } from './browser';
import { nativePlugin } from './nativePlugin';

vi.mock('./nativePlugin');

it('returns false if the phone has no browser', async () => {
  const noBrowser = new Error('Unable to display URL');
  const open = vi.fn(async () => {}).mockRejectedValueOnce(noBrowser);
  vi.mocked(nativePlugin).mockReturnValue({ open });
  const store = new URL('https://store.example/');
  expect(await createBrowser().open(store)).toBe(false);
  expect(await createBrowser().open(store)).toBe(true);
});
