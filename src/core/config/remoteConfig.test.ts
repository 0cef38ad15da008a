/*
 * Checks how fetched texts turn into a configuration, how that configuration survives a round trip
 * through the preferences, and how environment names are resolved. The fetch tests replace the
 * remote source with a fixed object of texts, and the storage test uses in-memory preferences.
 */
import { expect, test } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { Flavor, findFlavor } from './environment';
import { RemoteConfigValues } from './remoteConfigValues';
import { loadRemoteConfig, saveRemoteConfig } from './storedConfig';

const fetchWith = (texts: Record<string, string>, flavor: Flavor = Flavor.production) =>
  new RemoteConfigValues({ fetch: async () => texts }, flavor).fetch();

test('all features are on if no remote configuration exists', async () => {
  const config = await fetchWith({}, Flavor.staging);
  expect(config).toMatchObject({ isBudgetEnable: true, isAwardsEnable: true, minVersion: '-1' });
  expect(config.loginEndpoint).toBe(`${Flavor.staging.accounts}login?pltfm=2`);
});

test('the demo uses the production section, and ignores invalid values only', async () => {
  const production = { current_version: 105, new: 'Faster' };
  const config = await fetchWith(
    {
      application_version: JSON.stringify({ production, testing: { current_version: 1 } }),
      budget: JSON.stringify({ production: { disable_budget_message: 'Closed' } }),
      award: '{"production": {"enable_award": "no"}}',
      help_center: 'https://help',
      signup_endpoint: '{"testing": {"url": "https://sign-up"}}',
      deeplinks_regex_for_webview: '{"production": {"deeplink_urls": ["/guide"]}}',
      isLogEnabled: 'true',
    },
    Flavor.demo,
  );
  // Fields whose text is unusable keep their initial value: `help_center` is not JSON,
  // `signup_endpoint` has no production section, and `enable_award` is a string instead of a
  // boolean. The number 105 arrives as the string '105'.
  expect(config).toMatchObject({
    currentVersion: '105',
    minVersion: '-1',
    whatIsNewMessage: 'Faster',
    isBudgetEnable: true,
    disableBudgetMessage: 'Closed',
    isAwardsEnable: true,
    helpCenterUrl: '',
    signUpEndpoint: '',
    deeplinkUrlPattern: new Set(['/guide']),
    isLogEnabled: true,
  });
});

test('restores the stored configuration', async () => {
  const preferences = memoryPreferences();
  // Nothing has been saved yet, so these values come from the defaults of the preferences.
  expect(loadRemoteConfig(preferences)).toMatchObject({ isBudgetEnable: true, currentVersion: '' });

  const config = await fetchWith({
    budget: '{"production": {"enable_budget": false}}',
    deeplinks_regex_for_webview: '{"production": {"deeplink_urls": ["/a", "/b"]}}',
  });
  // Saving resets `isLoginFromApp` to false, so the loaded record equals `config` and not the
  // changed copy passed here.
  await saveRemoteConfig(preferences, config.copyWith({ isLoginFromApp: true }));
  expect({ ...loadRemoteConfig(preferences) }).toEqual({ ...config });
});

test('a build for an unknown environment does not start', () => {
  expect(findFlavor('qa')).toBe(Flavor.testing);
  expect(() => findFlavor('prod')).toThrow('No enum value with that name');
});
