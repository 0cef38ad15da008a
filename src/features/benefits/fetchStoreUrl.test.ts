import { beforeEach, expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { fetchStoreUrl } from './fetchStoreUrl';

const lines: unknown[] = [];
beforeEach(() => {
  for (const level of ['info', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((line) => lines.push(line));
  }
});

/** This URL contains a secret that signs the user in to the store. */
const store = 'https://store.example/login?key=s3cret';

it.each([
  [false, `${store}&return_to=x`, `${store}&return_to=x`],
  [true, `${store}&return_to=x`, `${store}&return_to=x&redirect_url=collections%2Fall`],
  [true, `${store}&redirect_url=sale`, `${store}&redirect_url=sale`],
  [true, '', ''],
])(
  'isCouponsAndDeals = %s turns "%s" into "%s"',
  async (isCouponsAndDeals, landing_page, expectedUrl) => {
    new MemoryBackend({ sso_token: jsonReply({ data: { ssoToken: { landing_page } } }) });
    const store = await fetchStoreUrl(isCouponsAndDeals);
    expect(store.landingPage).toBe(expectedUrl);
    expect(`${lines.join()}${store}`).not.toContain('s3cret');
  },
);
