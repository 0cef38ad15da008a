import { expect, it, vi } from 'vitest';
import { filePicker, gallery } from '#/core/device';
import { jsonReply, MemoryBackend, type MockReplies } from '#/core/network/memoryBackend';
import type { HttpReply } from '#/core/network/transport';
import { appNavigator } from '#/navigation/appNavigator';
import { createFilePath } from '#/platform/files';
import { memoryPickers } from '#/platform/memory/pickers';
import { isEmbeddable } from './isEmbeddable';
import { DeleteVideos, UploadVideos, VideoSelect, VideoUploadBloc } from './videoUploadBloc';

const createVideo = (name: string) => createFilePath(new Blob(['film']), name);
const uploadUrlReply = (signed_url: string) =>
  jsonReply({ data: { fetchSignedVideoURL: { signed_url } } });
const storedReply: HttpReply = {
  ...jsonReply({}),
  headers: new Headers({ 'x-amz-version-id': '3' }),
};
const rejectedReply = jsonReply({}, { status: 500 });

async function selectVideos(replies: MockReplies, ...videos: { path: string; size: number }[]) {
  const backend = new MemoryBackend({
    fetch_signed_video__url: [
      uploadUrlReply('https://s.example/a?sig=1'),
      uploadUrlReply('https://s.example/b'),
    ],
    ...replies,
  });
  const pickers = memoryPickers();
  gallery.replace(pickers);
  filePicker.replace({ ...pickers, pickVideos: async () => videos });
  const onStored = vi.fn();
  const bloc = new VideoUploadBloc(onStored);
  await bloc.add(new VideoSelect());
  return { bloc, backend, onStored };
}

const twoVideos = ['one.mp4', 'two.webm'].map((name) => ({ path: createVideo(name), size: 4 }));

it('returns the uploaded videos, and shows an error for one that failed', async () => {
  const { bloc, backend, onStored } = await selectVideos(
    { 'a?sig=1': storedReply, b: rejectedReply },
    ...twoVideos,
  );
  await bloc.add(new UploadVideos());
  expect(onStored).toHaveBeenCalledExactlyOnceWith([
    { name: 'one.mp4', src: 'https://s.example/a?versionId=3', type: 'video/mp4' },
  ]);
  expect(appNavigator().toast.value).toMatchObject({ message: 'Upload error' });
  expect(backend.sentBodies[0]).toMatchObject({
    variables: { action: 'put', content_type: 'video/mp4', file_name: 'one.mp4', folder: 'feeds' },
  });
});

it('keeps the selected videos if all uploads fail', async () => {
  const { bloc, onStored } = await selectVideos(
    { fetch_signed_video__url: rejectedReply },
    ...twoVideos,
  );
  await bloc.add(new UploadVideos());
  expect(onStored).not.toHaveBeenCalled();
  expect(bloc.state).toMatchObject({ isUploading: false, progress: 0, videoList: [{}, {}] });
});

it('returns no videos that were deleted during the upload', async () => {
  const { bloc, onStored } = await selectVideos(
    {
      'a?sig=1': () => {
        void bloc.add(new DeleteVideos());
        return storedReply;
      },
    },
    ...twoVideos,
  );
  await bloc.add(new UploadVideos());
  expect(onStored).not.toHaveBeenCalled();
  expect(bloc.state).toMatchObject({ isUploading: false, isEmpty: true });
});

it('accepts only videos of up to 50 MB', async () => {
  const MB = 1_048_576;
  const { bloc } = await selectVideos(
    {},
    { path: createVideo('fits.mp4'), size: 50 * MB },
    { path: createVideo('too long.mp4'), size: 51 * MB },
    { path: createVideo('notes.txt'), size: 1 },
  );
  expect(bloc.state.videoList.map(({ name }) => name)).toEqual(['fits.mp4']);
  const message = "You can't upload more than 50 MB file.";
  expect(appNavigator().toast.value).toMatchObject({ message });
});

it.each([
  ['https://films.example/watch?v=1', true],
  [' https://films.example/1 ', true],
  ['https://films.example', false],
  ['films.example/watch', false],
  ['javascript://films.example/%0aalert(1)', false],
  ['', false],
])('returns whether "%s" can be the URL of a video: %s', (input, expected) => {
  expect(isEmbeddable(input)).toBe(expected);
});
