// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { onPage } from '#/navigation/onPage';
import { useGifs } from './useGifs';

it('goes on behind the GIFs that show, and begins anew for what is searched', async () => {
  const gifs = (...urls: string[]) =>
    reply({ data: { fetchGifData: urls.map((url) => ({ url })) } });
  const backend = new MemoryBackend({
    fetchGif_query: [gifs('a', 'b', 'c', 'd'), gifs('e', 'f'), gifs('g')],
  });
  const { now } = await onPage(useGifs);
  await now.gifs.loadMore();
  expect(now.gifs.items.map(({ url }) => url)).toEqual(['a', 'b', 'c', 'd', 'e', 'f']);
  await act(async () => now.search.type('ca'));
  await act(async () => now.search.type('cat'));
  await vi.waitFor(() => expect(now.gifs.items.map(({ url }) => url)).toEqual(['g']));
  expect(backend.bodies).toMatchObject([
    { variables: { offset: 0 } },
    { variables: { offset: 4 } },
    { variables: { offset: 0 } },
  ]);
});
