import { expect, it, vi } from 'vitest';
import { createBrowser } from './browser';
import { nativePlugin } from './nativePlugin';

vi.mock('./nativePlugin');

it('says that a phone without a browser has opened nothing', async () => {
  const refusal = new Error('Unable to display URL');
  const open = vi.fn(async () => {}).mockRejectedValueOnce(refusal);
  vi.mocked(nativePlugin).mockReturnValue({ open });
  const store = new URL('https://store.example/');
  expect(await createBrowser().open(store)).toBe(false);
  expect(await createBrowser().open(store)).toBe(true);
});
