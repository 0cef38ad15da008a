import { singleton } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { type AppInfo, createAppInfo, type PackageInfo } from '#/platform/appInfo';

const unknownPackage: PackageInfo = { appName: '', packageName: '', version: '', buildNumber: '' };

/** The package info and device id are empty until the app has loaded them at the start. */
export class AppInfoService {
  packageInfo = unknownPackage;
  deviceId = '';

  constructor(private readonly source: AppInfo) {}

  async load(): Promise<void> {
    this.packageInfo = await this.source.packageInfo();
    this.deviceId = await this.source.deviceId();
    const { packageName, appName, version, buildNumber } = this.packageInfo;
    AppLogger.info(packageName, 'APPLICATION_ID');
    AppLogger.info(appName, 'APP_NAME');
    AppLogger.info(version, 'VERSION_NAME');
    AppLogger.info(buildNumber, 'VERSION_CODE');
  }
}

export const appInfoService = singleton(() => new AppInfoService(createAppInfo()));
