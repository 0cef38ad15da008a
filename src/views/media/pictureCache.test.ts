/*
 * Checks how `PictureCache` shares, evicts, cancels and retries requests, with a fake loader in
 * place of the network.
 */
import { expect, it, vi } from 'vitest';
import { sleep } from '#/core/sleep';
import { type LoadPicture, PictureCache } from './pictureCache';

const picture = (size = 10) => new Blob(['x'.repeat(size)], { type: 'image/png' });
/**
 * A release does its work in a microtask, which has to run before the result is checked.
 */
const waitForTasks = () => sleep(0);

it('loads a picture only once for all views', async () => {
  const load = vi.fn<LoadPicture>(async () => picture());
  const cache = new PictureCache(load);
  const [first, second] = [cache.acquire('a'), cache.acquire('a')];
  expect(await first.source).toBe(await second.source);
  first.release();
  second.release();
  await waitForTasks();
  // Both references are gone, but the loaded picture stays, so acquiring it again starts no
  // request.
  expect(cache.findLoaded('a')).toBe(await cache.acquire('a').source);
  expect(load).toHaveBeenCalledOnce();
});

it('deletes the oldest unused pictures when the cache is full', async () => {
  // Three pictures of 10 bytes exceed 25, but stay while in use. Once two are released, dropping
  // 'a' leaves 20, so 'b' may stay.
  const cache = new PictureCache(async () => picture(), 25);
  const references = ['a', 'b', 'c'].map((url) => cache.acquire(url));
  await waitForTasks();
  for (const { release } of references.slice(0, 2)) release();
  await waitForTasks();
  expect(['a', 'b', 'c'].filter((url) => cache.findLoaded(url))).toEqual(['b', 'c']);
});

it('cancels a request when no view needs the picture any more', async () => {
  const signals: AbortSignal[] = [];
  const cache = new PictureCache((_, signal) => {
    signals.push(signal);
    // Never settles, so each release comes while the picture is still loading.
    return new Promise(() => {});
  });
  cache.acquire('a').release();
  const [first, second] = [cache.acquire('b'), cache.acquire('b')];
  first.release();
  await waitForTasks();
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, false]);
  second.release();
});

it('retries a failed picture for the next view', async () => {
  const load = vi.fn<LoadPicture>(async () => picture()).mockRejectedValueOnce(new Error('lost'));
  const cache = new PictureCache(load);
  const failedPicture = cache.acquire('a');
  await expect(failedPicture.source).rejects.toThrow('lost');
  // The failure has already removed the first entry, so this loads anew. The late release below
  // belongs to the old entry and must not drop this one.
  const nextPicture = cache.acquire('a');
  failedPicture.release();
  expect(await nextPicture.source).toBe(cache.findLoaded('a'));
});
