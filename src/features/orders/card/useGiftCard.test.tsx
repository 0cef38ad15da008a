// @vitest-environment happy-dom
import { createHash } from 'node:crypto';
import { act } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { biometrics } from '#/core/device';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AppNavigator } from '#/navigation/navigator';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { useGiftCard } from './useGiftCard';

const card = { type: 'code', code: 'ZEBRA-7', pin: '4711' };
const page = { type: 'url', code: 'https://shop.example/cards/OKAPI-8', pin: '' };
const cardsReply = jsonReply({
  data: { fetchVoucherDetails: { success: 1, vouchers: [card, page] } },
});

let lines: string[];
let backend: MemoryBackend;

beforeEach(() => {
  lines = [];
  for (const level of ['info', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((line) => lines.push(String(line)));
  }
  backend = new MemoryBackend({ fetch_card_details: cardsReply });
  appNavigator.replace(new AppNavigator(AppRouteInfo.main()));
});

/** Simulates a device with these unlock methods. */
const deviceWith = (kinds: readonly string[] | undefined, isOwner = true) =>
  biometrics.replace({ enrolledTypes: async () => kinds, authenticate: async () => isOwner });

function setAppHidden(isHidden: boolean): void {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden);
  document.dispatchEvent(new Event('visibilitychange'));
}

const openedPages = () => appNavigator().root.pages.value.slice(1);

it('shows the selected card until the app is hidden, and signs each request', async () => {
  deviceWith(['face']);
  const giftCard = await renderHookOnPage(() => useGiftCard('FH-1'));
  await act(() => giftCard.current.show(0));
  expect(giftCard.current.card).toMatchObject(card);
  act(() => giftCard.current.hide());
  expect(giftCard.current.card).toBeUndefined();

  await act(() => giftCard.current.show(0));
  act(() => setAppHidden(true));
  expect(giftCard.current.card).toBeUndefined();

  const [{ variables }] = backend.sentBodies as [{ variables: Record<string, string> }];
  const proof = createHash('sha256').update(`FH-1${variables.timestamp}`).digest('hex');
  expect(variables).toEqual({ id: 'FH-1', timestamp: variables.timestamp, hash: proof });
  expect(Number(variables.timestamp)).toBeGreaterThan(1e12);
  expect(lines.join()).toContain('fetch_card_details');
  // The timestamps in the log may contain any four digits.
  expect(lines.join()).not.toMatch(new RegExp(`ZEBRA|\\b4711\\b|${proof}`));
});

it.each([0, 1])(
  'doesn’t show card %i if the app was hidden while it was loading',
  async (index) => {
    new MemoryBackend({
      fetch_card_details() {
        setAppHidden(true);
        setAppHidden(false);
        return cardsReply;
      },
    });
    deviceWith(['face']);
    const giftCard = await renderHookOnPage(() => useGiftCard('FH-1'));
    await act(() => giftCard.current.show(index));
    expect(giftCard.current.card).toBeUndefined();
    expect(openedPages()).toEqual([]);
  },
);

it('opens a card that is a web page each time, and never logs its URL', async () => {
  deviceWith(['face']);
  const giftCard = await renderHookOnPage(() => useGiftCard('FH-1'));
  await act(() => giftCard.current.show(1));
  await act(() => giftCard.current.show(1));
  expect(openedPages().map(({ route }) => route)).toEqual(
    Array(2).fill(AppRouteInfo.giftCardPage({ address: page.code })),
  );
  expect(lines.join()).toContain('push AppRouteInfo.giftCardPage');
  expect(lines.join()).not.toContain('OKAPI');
});

it.each([
  ["doesn't support screen locks", undefined, true, 'This feature does not support in your device'],
  ['has no screen lock', [], true, expect.stringContaining('no screen lock enabled')],
  ["isn't unlocked", ['face'], false, undefined],
])("doesn't load gift cards if the device %s", async (_, kinds, isOwner, message) => {
  deviceWith(kinds, isOwner);
  const giftCard = await renderHookOnPage(() => useGiftCard('FH-1'));
  await act(() => giftCard.current.show(0));
  expect(backend.requests).toEqual([]);
  expect(appNavigator().toast.value?.message).toEqual(message);
});

it("shows a message if the card doesn't exist", async () => {
  deviceWith(['face']);
  const giftCard = await renderHookOnPage(() => useGiftCard('FH-1'));
  await act(() => giftCard.current.show(2));
  expect(appNavigator().toast.value?.message).toBe('Voucher code is empty.');
});
