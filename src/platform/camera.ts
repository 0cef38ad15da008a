import type { AppPlugin } from '@capacitor/app';
import type {
  CameraDirection,
  CameraPlugin,
  CameraResultType,
  CameraSource,
} from '@capacitor/camera';
import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { chooseFiles } from './chooseFiles';
import { copyToMemory, defaultIfCancelled } from './files';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

export interface Camera {
  requestPermission(): Promise<boolean>;
  /** The quality ranges from 0 to 100. */
  takePhoto(quality: number): Promise<string | undefined>;
  /**
   * Calls the listener with a photo that was taken before a restart. Android may kill the app while
   * the camera is open.
   */
  onRestoredPhoto(listener: (path: string) => void): StopListening;
}

export function createCamera(): Camera {
  const plugin = nativePlugin<CameraPlugin>('Camera');
  return plugin ? createNativeCamera(plugin) : browserCamera;
}

const createNativeCamera = (plugin: CameraPlugin): Camera => ({
  async requestPermission() {
    const { camera } = await plugin.requestPermissions({ permissions: ['camera'] });
    return camera === 'granted';
  },
  async takePhoto(quality) {
    const photo = openWithoutOverlay(() =>
      plugin.getPhoto({
        quality,
        source: 'CAMERA' as CameraSource.Camera,
        direction: 'REAR' as CameraDirection.Rear,
        resultType: 'uri' as CameraResultType.Uri,
      }),
    );
    const webPath = (await defaultIfCancelled(photo, undefined))?.webPath;
    return webPath && importPhoto(webPath);
  },
  onRestoredPhoto(listener) {
    const app = nativePlugin<AppPlugin>('App');
    if (!app) return () => {};
    return createStopListening(
      app.addListener('appRestoredResult', ({ pluginId, data }) => {
        if (pluginId === 'Camera' && data?.webPath) void importPhoto(data.webPath).then(listener);
      }),
    );
  },
});

/** Copies a photo into memory, and deletes the original. The plugin and Android would keep it. */
async function importPhoto(webPath: string): Promise<string> {
  const path = await copyToMemory(webPath);
  const photoFolder = { path: 'Pictures', directory: 'EXTERNAL' as Directory.External };
  // On iOS, the folder doesn't exist, and the system deletes the originals.
  await nativePlugin<FilesystemPlugin>('Filesystem')
    ?.rmdir({ ...photoFolder, recursive: true })
    .catch(() => {});
  return path;
}

const browserCamera: Camera = {
  requestPermission: async () => true,
  takePhoto: async () => (await chooseFiles({ accept: 'image/*', camera: true }))[0],
  onRestoredPhoto: () => () => {},
};
