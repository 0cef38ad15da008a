import type { AppPlugin } from '@capacitor/app';
import type { DevicePlugin } from '@capacitor/device';
import { version } from '../../package.json';
import { nativePlugin } from './nativePlugin';
import { getLocalStorage, writeToStorage } from './preferences';

export interface PackageInfo {
  readonly appName: string;
  readonly packageName: string;
  readonly version: string;
  readonly buildNumber: string;
}

export interface AppInfo {
  packageInfo(): Promise<PackageInfo>;
  /** Identifies this installation, also after a restart. */
  deviceId(): Promise<string>;
}

export function createAppInfo(): AppInfo {
  const app = nativePlugin<AppPlugin>('App');
  const device = nativePlugin<DevicePlugin>('Device');
  return app && device ? fromPlugin(app, device) : browserAppInfo;
}

const fromPlugin = (app: AppPlugin, device: DevicePlugin): AppInfo => ({
  async packageInfo() {
    const { name, id, version, build } = await app.getInfo();
    return { appName: name, packageName: id, version, buildNumber: build };
  },
  deviceId: async () => (await device.getId()).identifier,
});

/**
 * The build number, which must increase with every release, like those of the native apps. The app
 * compares it with the minimum version.
 */
const buildNumber = '1';

const browserAppInfo: AppInfo = {
  packageInfo: async () => ({
    appName: 'Tavrin',
    packageName: 'com.morvane.teams',
    version,
    buildNumber,
  }),
  async deviceId() {
    const storage = getLocalStorage();
    const storedId = storage?.getItem('deviceId');
    if (storedId) return storedId;
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    const newId = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    if (storage) writeToStorage(storage, 'deviceId', newId);
    return newId;
  },
};
