/*
 * Passes events, screen names and user details on to the analytics client, and lets a remote
 * feature flag switch capturing off. `configure` reads the flag into `isDisabled`, which
 * identification, events and resets check before they reach the client. Until `configure` has run,
 * nothing is held back and no device context has been set from here.
 */
import { type AppInfoService, appInfoService } from '#/core/config/appInfoService';
import { POST_HOG_API_KEY, POST_HOG_HOST } from '#/core/config/buildConfiguration';
import { singleton } from '#/core/locator/services';
import { TypeNamed } from '#/core/logging/typeNamed';
import type { AppPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { print } from '#/core/records/printing';
import { createProductAnalytics, type ProductAnalytics } from '#/platform/productAnalytics';

type EventDetails = Readonly<Record<string, unknown>>;

export class AnalyticsService extends TypeNamed {
  private isDisabled = false;

  constructor(
    private readonly client: ProductAnalytics,
    private readonly preferences: AppPreferences,
    private readonly appInfo: AppInfoService,
  ) {
    super();
  }

  async configure(): Promise<void> {
    // If this request rejects, `configure` rejects too, and `isDisabled` keeps its earlier value.
    this.isDisabled = await this.client.isFeatureEnabled('disable_event_capture');
    this.logInfo(`PostHog::Disable ${this.isDisabled}`);
    if (this.isDisabled) return this.client.disable();
    // Needed also after a `reload`: the flag may have been on before, and then the client is still
    // disabled.
    this.client.enable();
    const { packageInfo, deviceId } = this.appInfo;
    await this.client.alias(`${packageInfo.appName}(android)`);
    this.client.setContext({
      device: {
        token: this.preferences.get('fcmToken'),
        platform: 'android',
        version: packageInfo.version,
        applicationId: packageInfo.packageName,
        deviceId,
      },
    });
  }

  async reload(): Promise<void> {
    this.logInfo('reload');
    // Has to come before `configure`, which would otherwise decide by the flags fetched earlier.
    await this.client.reloadFeatureFlags();
    await this.configure();
  }

  async identifyUser(userDetails: EventDetails): Promise<void> {
    this.logInfo(`logPostHogUserIdentify:: UserDetails >>> ${print(userDetails)}`);
    if (this.isDisabled) return;
    // Unlike `logEvent`, this lets a failure of the client reach the caller.
    await this.client.identify(String(userDetails.user_id ?? ''), this.withEmail(userDetails));
  }

  /** Never rejects, because analytics must not interrupt the app. */
  async logEvent(name: string, data: EventDetails = {}): Promise<void> {
    this.logInfo(`logEvent:: EventName> ${name}, Data> ${print(data)}`);
    const sentData = this.withEmail(data);
    this.logInfo(`logEvent:: EventName> ${name}, Temp Data> ${print(sentData)}`);
    if (this.isDisabled) return;
    try {
      await this.client.capture(name, sentData);
    } catch (error) {
      this.logError(String(error));
    }
  }

  /** Never rejects, like `logEvent`. */
  async logScreen(name: string): Promise<void> {
    await this.client.screen(name).catch((error) => this.logError(String(error)));
  }

  async reset(): Promise<void> {
    this.logInfo('logReset');
    if (!this.isDisabled) this.client.reset();
  }

  private withEmail(details: EventDetails): EventDetails {
    // Stands after the spread, so that a null or undefined `email` in the details is replaced by
    // the stored one. An address given by the caller wins.
    return { ...details, email: details.email ?? this.preferences.get('userEmail') };
  }
}

export const analyticsService = singleton(() => {
  const appInfo = appInfoService();
  const project = { key: POST_HOG_API_KEY, host: POST_HOG_HOST, deviceId: appInfo.deviceId };
  return new AnalyticsService(createProductAnalytics(project), preferences(), appInfo);
});
