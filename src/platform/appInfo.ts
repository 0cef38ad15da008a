import type { AppPlugin } from '@capacitor/app';
import type { DevicePlugin } from '@capacitor/device';
import { version } from '../../package.json';
import { nativePlugin } from './nativePlugin';
import { allowedStorage, keepIn } from './preferences';

export interface PackageInfo {
  readonly appName: string;
  readonly packageName: string;
  readonly version: string;
  readonly buildNumber: string;
}

export interface AppInfo {
  packageInfo(): Promise<PackageInfo>;
  /** The same at every start of this installation. */
  deviceId(): Promise<string>;
}

export function createAppInfo(): AppInfo {
  const app = nativePlugin<AppPlugin>('App');
  const device = nativePlugin<DevicePlugin>('Device');
  return app && device ? ofPhone(app, device) : ofBrowser;
}

const ofPhone = (app: AppPlugin, device: DevicePlugin): AppInfo => ({
  async packageInfo() {
    const { name, id, version, build } = await app.getInfo();
    return { appName: name, packageName: id, version, buildNumber: build };
  },
  deviceId: async () => (await device.getId()).identifier,
});

/** Goes up with every release, as the phones' does: minimum versions are compared with it. */
const buildNumber = '1';

const ofBrowser: AppInfo = {
  packageInfo: async () => ({
    appName: 'Tavrin',
    packageName: 'com.morvane.teams',
    version,
    buildNumber,
  }),
  async deviceId() {
    const storage = allowedStorage();
    const known = storage?.getItem('deviceId');
    if (known) return known;
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    const fresh = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    if (storage) keepIn(storage, 'deviceId', fresh);
    return fresh;
  },
};
