import type { CameraPlugin, CameraResultType, CameraSource } from '@capacitor/camera';
import { Capacitor } from '@capacitor/core';
import type { MediaPlugin } from '@capacitor-community/media';
import { chooseFiles } from './chooseFiles';
import { downloadInBrowser } from './downloads';
import { copyToMemory, defaultIfCancelled, toDataUrl } from './files';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

export interface Gallery {
  /** Whether selected photos take a while to load, during which the phone shows no progress. */
  readonly isSlow: boolean;
  /** Asks for access to photos and files. Limited access is enough. */
  requestPermission(): Promise<boolean>;
  /** Returns an empty list if the user cancels. */
  pickPhotos(quality: number): Promise<string[]>;
  pickPhoto(quality: number): Promise<string | undefined>;
  savePhoto(photo: Blob, name: string): Promise<void>;
}

export function createGallery(): Gallery {
  const camera = nativePlugin<CameraPlugin>('Camera');
  const media = nativePlugin<MediaPlugin>('Media');
  return camera && media ? createNativeGallery(camera, media) : browserGallery;
}

const createNativeGallery = (camera: CameraPlugin, media: MediaPlugin): Gallery => ({
  isSlow: true,
  async requestPermission() {
    const { photos } = await camera.requestPermissions({ permissions: ['photos'] });
    return photos === 'granted' || photos === 'limited';
  },
  async pickPhotos(quality) {
    const choice = openWithoutOverlay(() => camera.pickImages({ quality }));
    const { photos } = await defaultIfCancelled(choice, { photos: [] });
    return Promise.all(photos.map(({ webPath }) => copyToMemory(webPath)));
  },
  async pickPhoto(quality) {
    // On Android, `pickImages` ignores its limit and lets users select several photos.
    const photo = openWithoutOverlay(() =>
      camera.getPhoto({
        quality,
        source: 'PHOTOS' as CameraSource.Photos,
        resultType: 'uri' as CameraResultType.Uri,
      }),
    );
    return (await defaultIfCancelled(photo, undefined))?.webPath;
  },
  async savePhoto(photo) {
    // Don't pass a file name. On Android, the photo would replace an earlier one with the same name. Without it,
    // the plugin uses the current time.
    await media.savePhoto({
      path: await toDataUrl(photo),
      albumIdentifier:
        Capacitor.getPlatform() === 'android' ? await findAppAlbum(media) : undefined,
    });
  },
});

/** On Android, photos are saved to an album of the app, which must be created first. */
async function findAppAlbum(media: MediaPlugin): Promise<string | undefined> {
  const name = 'Tavrin';
  const find = async () => (await media.getAlbums()).albums.find((album) => album.name === name);
  const album = await find();
  if (album) return album.identifier;
  await media.createAlbum({ name });
  return (await find())?.identifier;
}

const browserGallery: Gallery = {
  isSlow: false,
  requestPermission: async () => true,
  pickPhotos: () => chooseFiles({ accept: 'image/*', multiple: true }),
  pickPhoto: async () => (await chooseFiles({ accept: 'image/*' }))[0],
  savePhoto: async (photo, name) => downloadInBrowser(photo, name),
};
