import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppInfoService } from '#/core/config/appInfoService';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { createProductAnalytics } from '#/platform/productAnalytics';
import { AnalyticsService } from './analyticsService';

const sentEvents: { path: string; body: Record<string, unknown> }[] = [];
let isCaptureDisabled = false;

beforeEach(() => {
  sentEvents.length = 0;
  vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
    sentEvents.push({ path: new URL(url).pathname, body: JSON.parse(body) });
    return Response.json({ flags: { disable_event_capture: { enabled: isCaptureDisabled } } });
  });
});
afterEach(() => vi.unstubAllGlobals());

async function startService(key = 'phc_key') {
  const preferences = memoryPreferences();
  await preferences.set('userEmail', 'ann@acme.test');
  const packageInfo = { appName: 'Tavrin', packageName: 'app', version: '1.0', buildNumber: '1' };
  const appInfo = new AppInfoService({
    packageInfo: async () => packageInfo,
    deviceId: async () => 'device-1',
  });
  await appInfo.load();
  const client = createProductAnalytics({ key, host: 'https://hog.test', deviceId: 'device-1' });
  const analytics = new AnalyticsService(client, preferences, appInfo);
  await analytics.configure();
  sentEvents.length = 0;
  return analytics;
}

test('events contain the user until the sign-out, and the device', async () => {
  isCaptureDisabled = false;
  const analytics = await startService();
  await analytics.identifyUser({ user_id: '42', email: 'own@acme.test' });
  await analytics.logEvent('LoginButtonClicked', { page: 'login', email: null });
  await analytics.reset();
  await analytics.logEvent('Closed');

  expect(sentEvents.map(({ body }) => [body.event, body.distinct_id])).toEqual([
    ['$identify', '42'],
    ['LoginButtonClicked', '42'],
    ['Closed', 'device-1'],
  ]);
  expect(sentEvents[0]?.body.properties).toMatchObject({ $set: { email: 'own@acme.test' } });
  expect(sentEvents[1]?.body.properties).toMatchObject({
    page: 'login',
    email: 'ann@acme.test',
    device: { deviceId: 'device-1', token: '' },
  });
});

test.each([
  ['its feature flag is off', 'phc_key', true],
  ['the build has no key', '', false],
])('sends nothing when %s', async (_, key, isDisabled) => {
  isCaptureDisabled = isDisabled;
  const analytics = await startService(key);
  await analytics.identifyUser({ user_id: '42' });
  await analytics.logEvent('LoginButtonClicked');
  expect(sentEvents).toEqual([]);
});

test('ignores an event that cannot be sent', async () => {
  isCaptureDisabled = false;
  const analytics = await startService();
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('offline')));
  await expect(analytics.logEvent('LoginButtonClicked')).resolves.toBeUndefined();
});
