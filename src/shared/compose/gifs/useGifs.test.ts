// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { useGifs } from './useGifs';

it('loads more GIFs after the visible ones, and starts again for a new search', async () => {
  const gifs = (...urls: string[]) =>
    jsonReply({ data: { fetchGifData: urls.map((url) => ({ url })) } });
  const backend = new MemoryBackend({
    fetchGif_query: [gifs('a', 'b', 'c', 'd'), gifs('e', 'f'), gifs('g'), gifs(), gifs('a')],
  });
  const { current } = await renderHookOnPage(useGifs);
  await current.gifs.loadMore();
  expect(current.gifs.items.map(({ url }) => url)).toEqual(['a', 'b', 'c', 'd', 'e', 'f']);
  await act(async () => current.search.setInputText('ca'));
  await act(async () => current.search.setInputText('cat'));
  await vi.waitFor(() => expect(current.gifs.items.map(({ url }) => url)).toEqual(['g']));
  await act(async () => current.search.setInputText(''));
  expect(current.gifs.items.map(({ url }) => url)).toEqual(['g']);
  await act(async () => current.search.setInputText('qqqq'));
  await vi.waitFor(() => expect(current.gifs.items).toEqual([]));
  await act(async () => current.search.setInputText(''));
  await vi.waitFor(() => expect(current.gifs.items.map(({ url }) => url)).toEqual(['a']));
  expect(backend.sentBodies).toMatchObject([
    { variables: { offset: 0 } },
    { variables: { offset: 4 } },
    { variables: { offset: 0 } },
    { variables: { offset: 0 } },
    { variables: { offset: 0 } },
  ]);
});
