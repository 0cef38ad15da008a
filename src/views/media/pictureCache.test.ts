import { expect, it, vi } from 'vitest';
import { sleep } from '#/core/sleep';
import { type LoadPicture, PictureCache } from './pictureCache';

const picture = (size = 10) => new Blob(['x'.repeat(size)], { type: 'image/png' });
const settle = () => sleep(0);

it('loads a picture only once for all views', async () => {
  const load = vi.fn<LoadPicture>(async () => picture());
  const store = new PictureCache(load);
  const [first, second] = [store.acquire('a'), store.acquire('a')];
  expect(await first.source).toBe(await second.source);
  first.release();
  second.release();
  await settle();
  expect(store.findLoaded('a')).toBe(await store.acquire('a').source);
  expect(load).toHaveBeenCalledOnce();
});

it('deletes the oldest unused pictures when the cache is full', async () => {
  const store = new PictureCache(async () => picture(), 25);
  const references = ['a', 'b', 'c'].map((url) => store.acquire(url));
  await settle();
  for (const { release } of references.slice(0, 2)) release();
  await settle();
  expect(['a', 'b', 'c'].filter((url) => store.findLoaded(url))).toEqual(['b', 'c']);
  store.clear();
  expect(['a', 'b', 'c'].filter((url) => store.findLoaded(url))).toEqual(['c']);
  references[2]?.release();
  await settle();
  expect(store.findLoaded('c')).toBeUndefined();
});

it('cancels a request when no view needs the picture any more', async () => {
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

it('retries a failed picture for the next view', async () => {
  const load = vi.fn<LoadPicture>(async () => picture()).mockRejectedValueOnce(new Error('lost'));
  const store = new PictureCache(load);
  const failedPicture = store.acquire('a');
  await expect(failedPicture.source).rejects.toThrow('lost');
  const nextPicture = store.acquire('a');
  failedPicture.release();
  expect(await nextPicture.source).toBe(store.findLoaded('a'));
});
