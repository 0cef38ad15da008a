import type { AppPlugin } from '@capacitor/app';
import type {
  CameraDirection,
  CameraPlugin,
  CameraResultType,
  CameraSource,
} from '@capacitor/camera';
import { chooseFiles } from './chooseFiles';
import { unlessCancelled } from './files';
import { type StopListening, stopLater } from './listening';
import { nativePlugin } from './nativePlugin';
import { onFreeScreen } from './phoneScreen';

export interface Camera {
  requestPermission(): Promise<boolean>;
  /** The path of the new photo; nothing when the user took none. The quality goes up to 100. */
  takePhoto(quality: number): Promise<string | undefined>;
  /** Android may end the app while its camera is open. The photo then comes with the next start. */
  onLatePhoto(listener: (path: string) => void): StopListening;
}

export function createCamera(): Camera {
  const plugin = nativePlugin<CameraPlugin>('Camera');
  return plugin ? ofPhone(plugin) : ofBrowser;
}

const ofPhone = (plugin: CameraPlugin): Camera => ({
  async requestPermission() {
    const { camera } = await plugin.requestPermissions({ permissions: ['camera'] });
    return camera === 'granted';
  },
  async takePhoto(quality) {
    const photo = onFreeScreen(() =>
      plugin.getPhoto({
        quality,
        source: 'CAMERA' as CameraSource.Camera,
        direction: 'REAR' as CameraDirection.Rear,
        resultType: 'uri' as CameraResultType.Uri,
      }),
    );
    return (await unlessCancelled(photo, undefined))?.webPath;
  },
  onLatePhoto(listener) {
    const app = nativePlugin<AppPlugin>('App');
    if (!app) return () => {};
    return stopLater(
      app.addListener('appRestoredResult', ({ pluginId, data }) => {
        if (pluginId === 'Camera' && data?.webPath) listener(data.webPath);
      }),
    );
  },
});

const ofBrowser: Camera = {
  requestPermission: async () => true,
  takePhoto: async () => (await chooseFiles({ accept: 'image/*', camera: true }))[0],
  onLatePhoto: () => () => {},
};
