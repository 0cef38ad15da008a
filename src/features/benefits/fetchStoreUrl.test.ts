import { beforeEach, expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { fetchStoreUrl } from './fetchStoreUrl';

const lines: unknown[] = [];
beforeEach(() => {
  for (const level of ['info', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((line) => lines.push(line));
  }
});

/** The address alone signs the user in to the store. */
const store = 'https://store.example/login?key=s3cret';

it.each([
  [false, `${store}&return_to=x`, `${store}&return_to=x`],
  [true, `${store}&return_to=x`, `${store}&return_to=x&redirect_url=collections%2Fall`],
  [true, `${store}&redirect_url=sale`, `${store}&redirect_url=sale`],
  [true, '', ''],
])('all deals %s: %s opens as %s', async (isCouponsAndDeals, landing_page, opened) => {
  new MemoryBackend({ sso_token: jsonReply({ data: { ssoToken: { landing_page } } }) });
  const store = await fetchStoreUrl(isCouponsAndDeals);
  expect(store.landingPage).toBe(opened);
  expect(`${lines.join()}${store}`).not.toContain('s3cret');
});
