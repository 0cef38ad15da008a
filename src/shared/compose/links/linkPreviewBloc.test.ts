import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { GetThumbnailModel } from '#/models/media/records';
import { LinkLeftOut, LinkPicked, LinkPreviewBloc, LinksChanged } from './linkPreviewBloc';

let backend: MemoryBackend;

beforeEach(() => {
  vi.useFakeTimers();
  backend = new MemoryBackend({
    get_thumbnails_query: ({ body }) => {
      const { url } = JSON.parse(String(body)).variables;
      return jsonReply({ data: { getThumbnail: { data: { url, type: 'link' } } } });
    },
  });
});
afterEach(() => void vi.useRealTimers());

async function write(bloc: LinkPreviewBloc, ...texts: string[]): Promise<string> {
  for (const text of texts) void bloc.add(new LinksChanged({ text }));
  await vi.runAllTimersAsync();
  return bloc.state.card.url;
}

it.each([
  ['', false],
  ['a.example/1', true],
])('after its URL was deleted, the preview is "%s"', async (remainingText, staysWithoutUrl) => {
  const bloc = new LinkPreviewBloc({ staysWithoutUrl });
  expect(await write(bloc, 'See a', 'See a.ex', 'See a.example/1 and b.example')).toBe(
    'a.example/1',
  );
  expect(await write(bloc, 'See A.example/1')).toBe('a.example/1');
  expect(backend.requests).toHaveLength(1);
  expect(await write(bloc, 'See')).toBe(remainingText);
  expect(await write(bloc, 'See b.example')).toBe('b.example');
  await bloc.add(new LinkLeftOut());
  expect(await write(bloc, 'See b.example!')).toBe('');
});

it.each([
  ['https://a.example/@bob/1#end.', 'https://a.example/@bob/1#end'],
  ['www.a.example, or so', 'www.a.example'],
  ['Https://a.example, as phones write it', 'Https://a.example'],
  ['3.5 at 9 a.m. on b.example', 'b.example'],
  ['a.example/Büro/menu.', 'a.example/Büro/menu'],
  ['münchen.example，b.example', 'b.example'],
  ['ann.lee@a.example or @J.R. at b.example', 'b.example'],
])('finds the URL in "%s"', async (text, url) => {
  expect(await write(new LinkPreviewBloc(), `See ${text}`)).toBe(url);
});

it('continues to load a preview after a reload', async () => {
  const before = new LinkPreviewBloc();
  void before.add(new LinksChanged({ text: 'See a.example' }));
  const after = new LinkPreviewBloc({}, before.state);
  expect(await write(after, 'See a.example')).toBe('a.example');
  await after.add(new LinkLeftOut());
  expect(await write(new LinkPreviewBloc({}, after.state), 'See a.example')).toBe('');
});

it('keeps a selected video, even if the text contains a link', async () => {
  const bloc = new LinkPreviewBloc();
  void bloc.add(new LinksChanged({ text: 'a.example' }));
  await bloc.add(new LinkPicked({ getThumbnailModel: new GetThumbnailModel({ url: 'film' }) }));
  expect(await write(bloc, 'b.example')).toBe('film');
  await bloc.add(new LinkLeftOut());
  expect(await write(bloc, 'b.example and more')).toBe('b.example');
});

it('waits for the preview of the last URL before sending', async () => {
  const bloc = new LinkPreviewBloc();
  await write(bloc, 'a.example');
  void bloc.add(new LinksChanged({ text: 'b.example' }));
  const previewLoaded = bloc.waitForPreview();
  await vi.runAllTimersAsync();
  expect((await previewLoaded).card.url).toBe('b.example');
});

it('omits the preview if it takes too long to load', async () => {
  const previewReply = jsonReply({ data: { getThumbnail: { data: { url: 'a.example' } } } });
  new MemoryBackend({ get_thumbnails_query: [previewReply, () => new Promise(() => {})] });
  const bloc = new LinkPreviewBloc();
  expect(await write(bloc, 'a.example')).toBe('a.example');
  await write(bloc, 'b.example');
  const previewLoaded = bloc.waitForPreview();
  await vi.runAllTimersAsync();
  expect((await previewLoaded).card.url).toBe('');
});

it('removes the preview if loading fails, and retries when the text changes', async () => {
  const previewReply = (url: string) => jsonReply({ data: { getThumbnail: { data: { url } } } });
  const failedReply = jsonReply({}, { status: 500 });
  new MemoryBackend({
    get_thumbnails_query: [previewReply('a.example'), failedReply, previewReply('b.example')],
  });
  const bloc = new LinkPreviewBloc();
  expect(await write(bloc, 'a.example')).toBe('a.example');
  expect(await write(bloc, 'b.example')).toBe('');
  expect(await write(bloc, 'b.example is')).toBe('b.example');
});
