/*
 * Checks that `PictureStore` shares one request between views, gives up unused pictures, aborts
 * loading that no view waits for and tries again after a failure. Fake loaders count the requests
 * or expose their signals.
 */
import { expect, it, vi } from 'vitest';
import { pause } from '#/core/pause';
import { type LoadPicture, PictureStore } from './pictureStore';

const picture = (size = 10) => new Blob(['x'.repeat(size)], { type: 'image/png' });
/**
 * Gives pending promises time to run before the next check.
 */
const settle = () => pause(0);

it('asks once for a picture, however many views show it or scroll back to it', async () => {
  const load = vi.fn<LoadPicture>(async () => picture());
  const store = new PictureStore(load);
  const [one, other] = [store.take('a'), store.take('a')];
  expect(await one.source).toBe(await other.source);
  one.release();
  other.release();
  await settle();
  expect(store.ready('a')).toBe(await store.take('a').source);
  expect(load).toHaveBeenCalledOnce();
});

it('gives up the pictures that no view shows, the oldest first, when the room is full', async () => {
  // Three pictures take 30 of 25 bytes. Giving up 'a' is enough, so 'b' stays although it was
  // released too.
  const store = new PictureStore(async () => picture(), 25);
  const held = ['a', 'b', 'c'].map((address) => store.take(address));
  await settle();
  for (const { release } of held.slice(0, 2)) release();
  await settle();
  expect(['a', 'b', 'c'].filter((address) => store.ready(address))).toEqual(['b', 'c']);
  // Clearing removes 'b', which no view holds, but leaves 'c' to the view that still shows it.
  store.clear();
  expect(['a', 'b', 'c'].filter((address) => store.ready(address))).toEqual(['c']);
  // After clearing, 'c' has to go with its last reference, even though its 10 bytes would fit.
  held[2]?.release();
  await settle();
  expect(store.ready('c')).toBeUndefined();
});

it('stops loading what has been scrolled past', async () => {
  const signals: AbortSignal[] = [];
  const store = new PictureStore((_, signal) => {
    signals.push(signal);
    return new Promise(() => {});
  });
  store.take('a').release();
  // Only one of two references is released, so the signal of 'b' must not abort.
  const [first, second] = [store.take('b'), store.take('b')];
  first.release();
  await settle();
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, false]);
  second.release();
});

it('tries a failed picture again for the next view', async () => {
  const load = vi.fn<LoadPicture>(async () => picture()).mockRejectedValueOnce(new Error('lost'));
  const store = new PictureStore(load);
  const failed = store.take('a');
  await expect(failed.source).rejects.toThrow('lost');
  const next = store.take('a');
  // Released after the new take on purpose: this must not disturb the picture that is loading now.
  failed.release();
  expect(await next.source).toBe(store.ready('a'));
});
