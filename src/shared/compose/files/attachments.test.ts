/*
 * Tests the attachments bloc together with the real file selection code, replacing the device
 * pickers and the network with in-memory versions. A typical test sets up the pickers and the
 * backend replies, adds an event to a bloc, waits for it and then checks the state, the toast or
 * the converted message files. Waiting for `add` includes the uploads that the event starts, so
 * leaving it out lets a test act in the middle of an operation.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { camera, filePicker, gallery } from '#/core/device';
import { jsonReply, MemoryBackend, type MockReplies } from '#/core/network/memoryBackend';
import { EventMediaType, ImageType } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';
import type { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { createFilePath, getFileName } from '#/platform/files';
import { memoryPickers } from '#/platform/memory/pickers';
import { Content } from '../content';
import { fromEditorContent } from '../messageContent';
import {
  AttachmentsBloc,
  DeleteMedia,
  GifSelect,
  MediaAdded,
  MediaSelect,
  RetryMedia,
} from './attachmentsBloc';
import { AttachmentsState } from './attachmentsState';

const uploadReply = (id: string) => jsonReply({ data: { UploadAttachment: { upload_id: id } } });
const rejectedReply = jsonReply({}, { status: 500 });
/**
 * The name matters more than the content, since the extension decides whether a file is accepted.
 * The bytes are zeros and matter only for the size limit.
 */
const file = (name: string, bytes = 3) => createFilePath(new Blob([new Uint8Array(bytes)]), name);
const { camera: photo, document, gallery: photos } = EventMediaType;
const plan = new Attachment({
  name: 'plan.pdf',
  src: 'https://a.example/plan.pdf?sig=1',
  type: 'x/y',
});
const partyGif = 'https://a.example/party.gif';
/**
 * The empty name marks it as a result of the GIF search, which can't stay beside other files.
 */
const gif = new Attachment({ name: '', src: partyGif, type: 'image/gif' });

/**
 * Starts with files that a post already has. They don't affect `isReady`, which looks at
 * `mediaList` alone.
 */
const blocWith = (...attachments: Attachment[]) =>
  new AttachmentsBloc({
    files: new AttachmentsState({ attachmentList: attachments }),
  });
const filesIn = ({ state }: AttachmentsBloc) =>
  fromEditorContent(new Content({ files: state }), '').files;
/**
 * Files without an upload id, such as existing attachments, add nothing to the result.
 */
const uploadIds = (bloc: AttachmentsBloc) =>
  filesIn(bloc).flatMap(({ upload }) => upload?.id ?? []);
const namesIn = ({ state }: AttachmentsBloc) =>
  state.mediaList.map(({ path }) => getFileName(path));

/**
 * Gives the same paths to all three pickers, so the event type decides which one is used. The
 * replies can be a single reply, a list for successive requests, or a function that runs during a
 * request.
 */
function setUpPickers(replies: MockReplies[string], ...paths: string[]) {
  const backend = new MemoryBackend({ '/api/graph': replies });
  for (const picker of [camera, gallery, filePicker]) picker.replace(memoryPickers(...paths));
  return backend;
}

beforeEach(() => {
  // Makes decoding fail, so no test needs a real picture. For camera photos, `acceptPhoto` then
  // keeps the original path.
  vi.stubGlobal('createImageBitmap', async () => Promise.reject(new Error('No screen')));
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

test('replaces a GIF with a file, and all files with a GIF', async () => {
  setUpPickers(uploadReply('77'), file('photo.jpg'));
  const bloc = blocWith(plan, gif);
  await bloc.add(new MediaSelect({ type: photo }));
  expect(uploadIds(bloc)).toEqual(['77']);
  // The existing attachment comes before the upload, and its query string is left out of the
  // message.
  expect(filesIn(bloc)[0]).toEqual({ ...plan, src: 'https://a.example/plan.pdf' });

  await bloc.add(new GifSelect({ path: partyGif }));
  expect(filesIn(bloc)).toEqual([{ src: partyGif, name: '', type: 'image/gif' }]);
  // A GIF has no upload id, but `hasFailed` exempts its type, so it counts as stored.
  expect(bloc.state.isReady).toBe(true);

  await bloc.add(new MediaSelect({ type: document }));
  expect(namesIn(bloc)).toEqual(['photo.jpg']);
});

test('keeps an animated photo when others are added', async () => {
  setUpPickers(uploadReply('75'), file('photo.jpg'));
  // With a name and a second attachment beside it, `isNotGif` takes this for an uploaded photo.
  const danceGif = gif.copyWith({ name: 'dance.gif' });
  const bloc = blocWith(plan, danceGif);
  await bloc.add(new MediaSelect({ type: photo }));
  expect(bloc.state.attachmentList).toEqual([plan, danceGif]);
});

test('opens only one picker on a double tap', async () => {
  setUpPickers(uploadReply('76'), file('photo.jpg'));
  const takePhoto = vi.spyOn(camera(), 'takePhoto');
  const bloc = blocWith();
  const pressButton = () => bloc.add(new MediaSelect({ type: photo }));
  // Not awaited, so that the second tap comes while the camera is open. Without the check of
  // `isTakingPhoto` in the bloc, that tap would get an empty list from `pickOnce` and then reset
  // the flag too early.
  const firstPick = pressButton();
  await pressButton();
  // If the operating system kills the app while the camera is open, the draft still expects the photo.
  expect(bloc.state.isTakingPhoto).toBe(true);
  await firstPick;
  expect(takePhoto).toHaveBeenCalledOnce();
  // Both guards must be released by now, or the camera couldn't open again.
  await pressButton();
  expect(takePhoto).toHaveBeenCalledTimes(2);
});

test('shows an error if the storage is full, and lets the user take the photo again', async () => {
  setUpPickers(uploadReply('84'), file('photo.jpg'));
  const storageFullError = new Error('Unable to create photo on disk');
  // Fails once only. The second attempt works because the error is caught inside `pickOnce`, which
  // then still resets its flag.
  vi.spyOn(camera(), 'takePhoto').mockRejectedValueOnce(storageFullError);
  const bloc = blocWith();
  await bloc.add(new MediaSelect({ type: photo }));
  expect(appNavigator().toast.value?.message).toBe('Something went wrong');
  await bloc.add(new MediaSelect({ type: photo }));
  expect(namesIn(bloc)).toEqual(['photo.jpg']);
});

test('isn’t ready until a failed upload has been retried successfully', async () => {
  const path = file('report.pdf');
  // The replies are used in order: a server error, a successful reply without an upload id, and a
  // proper one. The first two must both count as failures.
  setUpPickers([rejectedReply, jsonReply({}), uploadReply('78')], path);
  const bloc = blocWith();
  for (const ready of [false, false, true]) {
    await bloc.add(
      bloc.state.isEmpty ? new MediaSelect({ type: document }) : new RetryMedia({ path }),
    );
    expect(bloc.state.isReady).toBe(ready);
    expect(bloc.state.mediaList[0]?.isUploading).toBe(false);
  }
  expect(uploadIds(bloc)).toEqual(['78']);
});

test('doesn’t restore a file that was removed during its upload', async () => {
  const path = file('notes.txt');
  const bloc = blocWith();
  // The deletion happens while the upload request is being answered. The later update maps over
  // the current list, so it finds no entry to change.
  setUpPickers(() => {
    void bloc.add(new DeleteMedia({ path }));
    return uploadReply('79');
  }, path);
  await bloc.add(new MediaSelect({ type: document }));
  expect(bloc.state.isEmpty).toBe(true);
});

// The limit is inclusive: 15 × 1,048,576 = 15,728,640 bytes pass, and one more byte is rejected.
// The first name also covers upper-case extensions, the third shows that only the last extension
// counts, and the HEIC file has an accepted extension but can't be converted.
test.each([
  ['photo.JPG', 15 * 1_048_576, undefined],
  ['photo.png', 15 * 1_048_576 + 1, "You can't upload more than 15 MB file."],
  ['archive.tar.gz', 1, 'File type not supported'],
  ['unreadable.heic', 1, 'File type not supported'],
])('selecting %s with %i bytes shows the error: %s', async (name, bytes, rejection) => {
  setUpPickers(uploadReply('80'), file(name, bytes));
  const bloc = blocWith();
  await bloc.add(new MediaSelect({ type: document }));
  const expectedToast = rejection && { kind: 'error', message: rejection };
  expect(appNavigator().toast.value).toEqual(
    expectedToast && expect.objectContaining(expectedToast),
  );
  expect(bloc.state.isEmpty).toBe(Boolean(rejection));
});

test('rejects a file of several gigabytes, which browsers can’t read', async () => {
  setUpPickers(uploadReply('83'), file('years.csv'));
  // Announces 3 × 1024³ = 3,221,225,472 bytes in the header, while reading the body fails. The
  // user should see the size limit rather than a general error.
  const response = new Response(null, { headers: { 'content-length': String(3 * 1024 ** 3) } });
  vi.spyOn(response, 'blob').mockRejectedValue(new TypeError('Failed to fetch'));
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(response);
  await blocWith().add(new MediaSelect({ type: document }));
  expect(appNavigator().toast.value?.message).toMatch('more than 15 MB');
});

test('uploads photos from the gallery on a separate page', async () => {
  const backend = setUpPickers(uploadReply('81'), file('a.jpg'), file('b.bmp'));
  const upload = new AttachmentsBloc();
  // Stands in for the page: a second bloc uploads the photos, and its list becomes the result of
  // `push`.
  vi.spyOn(appNavigator(), 'push').mockImplementation(async (page) => {
    const { mediaList } = page as Extract<AppRouteInfo, { variant: 'uploadMediaPage' }>;
    const uploadStarted = upload.add(new MediaAdded({ mediaList }));
    // Selected files start with `isUploading` set, so the state isn't ready even before the first
    // reply.
    expect(upload.state.isReady).toBe(false);
    await uploadStarted;
    expect(upload.state.isReady).toBe(true);
    return upload.state.mediaList as never;
  });
  const bloc = blocWith();
  await bloc.add(new MediaSelect({ type: photos }));
  expect(bloc.state.mediaList).toMatchObject([{ type: ImageType.gallery, uploadAuthId: '81' }]);
  expect(bloc.state.mediaList[0]).toBeInstanceOf(LocalFilesEntity);
  // `b.bmp` is rejected on selection, and the first bloc doesn't upload `a.jpg` again because it
  // already has an id.
  expect(backend.requests).toHaveLength(1);
});

test('stops uploading photos when the page is closed', async () => {
  const upload = new AttachmentsBloc();
  const backend = setUpPickers(() => {
    // Closes the bloc during the first upload, so `#store` returns early for the second file and
    // sends no request.
    upload.close();
    return uploadReply('82');
  });
  const mediaList = ['a.jpg', 'b.jpg'].map((name) => new LocalFilesEntity({ path: file(name) }));
  await upload.add(new MediaAdded({ mediaList }));
  expect(backend.requests).toHaveLength(1);
});
