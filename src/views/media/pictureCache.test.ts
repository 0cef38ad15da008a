import { expect, it, vi } from 'vitest';
import { sleep } from '#/core/sleep';
import { type LoadPicture, PictureCache } from './pictureCache';

const picture = (size = 10) => new Blob(['x'.repeat(size)], { type: 'image/png' });
const settle = () => sleep(0);

it('asks once for a picture, however many views show it or scroll back to it', async () => {
  const load = vi.fn<LoadPicture>(async () => picture());
  const store = new PictureCache(load);
  const [one, other] = [store.acquire('a'), store.acquire('a')];
  expect(await one.source).toBe(await other.source);
  one.release();
  other.release();
  await settle();
  expect(store.findLoaded('a')).toBe(await store.acquire('a').source);
  expect(load).toHaveBeenCalledOnce();
});

it('gives up the pictures that no view shows, the oldest first, when the room is full', async () => {
  const store = new PictureCache(async () => picture(), 25);
  const held = ['a', 'b', 'c'].map((address) => store.acquire(address));
  await settle();
  for (const { release } of held.slice(0, 2)) release();
  await settle();
  expect(['a', 'b', 'c'].filter((address) => store.findLoaded(address))).toEqual(['b', 'c']);
  store.clear();
  expect(['a', 'b', 'c'].filter((address) => store.findLoaded(address))).toEqual(['c']);
  held[2]?.release();
  await settle();
  expect(store.findLoaded('c')).toBeUndefined();
});

it('stops loading what has been scrolled past', async () => {
  const signals: AbortSignal[] = [];
  const store = new PictureCache((_, signal) => {
    signals.push(signal);
    return new Promise(() => {});
  });
  store.acquire('a').release();
  const [first, second] = [store.acquire('b'), store.acquire('b')];
  first.release();
  await settle();
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, false]);
  second.release();
});

it('tries a failed picture again for the next view', async () => {
  const load = vi.fn<LoadPicture>(async () => picture()).mockRejectedValueOnce(new Error('lost'));
  const store = new PictureCache(load);
  const failed = store.acquire('a');
  await expect(failed.source).rejects.toThrow('lost');
  const next = store.acquire('a');
  failed.release();
  expect(await next.source).toBe(store.findLoaded('a'));
});
