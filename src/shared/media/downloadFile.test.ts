/*
 * Tests opening files and saving pictures, with in-memory replacements for the file store, the
 * gallery and the network. Before each test, `beforeEach` renews these fakes and the arrays that
 * record requests and toasts. The tests then compare what was sent, stored and shown, and in which
 * order.
 */
import { beforeEach, expect, it } from 'vitest';
import { downloads, gallery } from '#/core/device';
import { transport } from '#/core/network/clients';
import { HttpError } from '#/core/network/httpError';
import { MemoryBackend } from '#/core/network/memoryBackend';
import type { HttpRequest } from '#/core/network/transport';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from '#/navigation/appNavigator';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { memoryPickers } from '#/platform/memory/pickers';
import { openRemoteFile, savePicture } from './downloadFile';

const mediaUrl = 'https://acme.example/chef/media/download';
let externalApps: ReturnType<typeof memoryExternalApps>;
let photos: ReturnType<typeof memoryPickers>;
let requests: HttpRequest[];
let toasts: string[];

beforeEach(async () => {
  new MemoryBackend({});
  await preferences().set('baseURL', 'https://acme.example/chef/');
  // Only the part before the semicolon reaches a request: the session test expects the header
  // `a_t` to be 't0ken'.
  await preferences().set('app_cookie', ['a_t=t0ken; Path=/']);
  externalApps = memoryExternalApps();
  photos = memoryPickers();
  requests = [];
  toasts = [];
  const { toast } = appNavigator();
  toast.subscribe(() => toast.value && toasts.push(toast.value.message));
  downloads.replace(externalApps.downloads);
  gallery.replace(photos);
  transport.replace({
    async send(request) {
      // Recorded before the outcome is chosen, so that failed requests count, too. The end of the
      // path decides: `lost.pdf` gets no reply, `gone.pdf` gets a 404, and the others succeed.
      requests.push(request);
      if (request.url.pathname.endsWith('lost.pdf')) throw new HttpError('connectionLost', request);
      const status = request.url.pathname.endsWith('gone.pdf') ? 404 : 200;
      return { status, headers: new Headers(), cookies: [], body: new Blob(['content']) };
    },
  });
});

it('opens a file again when offline, but not another file with the same name', async () => {
  await openRemoteFile(`${mediaUrl}/1/report.pdf`, 'report.pdf');
  await openRemoteFile(`${mediaUrl}/1/report.pdf`, 'report.pdf');
  // This name is also stored as `report.pdf`, but its URL differs from the one remembered for that
  // name, so the file is requested again.
  await openRemoteFile(`${mediaUrl}/2/report.pdf`, '../report.pdf');
  expect(requests.map(({ url }) => url.href)).toEqual([
    `${mediaUrl}/1/report.pdf`,
    `${mediaUrl}/2/report.pdf`,
  ]);
  expect(externalApps.stored).toEqual(['report.pdf', 'report.pdf']);
  expect(toasts).toEqual(['Please wait...', 'Please wait...', 'Please wait...']);
});

it('sends the session token only to the backend', async () => {
  await savePicture(`${mediaUrl}/a.png`);
  // The folder is the same as on the backend, so a matching path alone must not be enough to get
  // the session headers.
  await savePicture('https://stranger.example/chef/media/download/b.gif');
  expect(requests.map(({ headers }) => headers)).toEqual([{ a_t: 't0ken', pltfm: '2' }, {}]);
  expect(photos.saved).toEqual(['a.png', 'b.gif']);
  expect(toasts.at(-1)).toBe('Downloaded');
});

it('shows why a download has failed, and stores nothing', async () => {
  await openRemoteFile(`${mediaUrl}/lost.pdf`, 'lost.pdf');
  appNavigator().toast.clear();
  await openRemoteFile(`${mediaUrl}/gone.pdf`, 'gone.pdf');
  expect(toasts).toEqual([
    'Please wait...',
    'Something went wrong',
    'Please wait...',
    'Data not available.',
  ]);
  gallery.replace({ ...photos, requestPermission: async () => false });
  await savePicture(`${mediaUrl}/a.png`);
  // The two requests are those for `lost.pdf` and `gone.pdf`. Without permission for the gallery,
  // the picture isn't even requested.
  expect([externalApps.stored, photos.saved, requests.length]).toEqual([[], [], 2]);
});
