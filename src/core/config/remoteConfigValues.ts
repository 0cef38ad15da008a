/*
 * Builds the app's configuration by laying fetched sections over built-in initial values. A fetch
 * requests all keys at once, parses each text, picks the section of the current environment and
 * copies its defined fields into `currentConfig`. That field is shared by successive fetches, so a
 * section that fails later leaves the result of an earlier fetch in place.
 */
import { singleton } from '#/core/locator/services';
import { TypeNamed } from '#/core/logging/typeNamed';
import type { RecordType } from '#/core/records/fieldKinds';
import { anyValue, boolean, set, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { createRemoteValues, type RemoteValues } from '#/platform/remoteValues';
import { FLAVOR, type Flavor } from './environment';
import { RemoteConfig } from './remoteConfig';

/**
 * The keys of the remote configuration. Each value is a JSON string with a section for each
 * environment. The record lists the fields of a section.
 */
const sectionRecords: Readonly<Record<string, RecordType<object>>> = {
  application_version: record('application_version', {
    currentVersion: anyValue('current_version'),
    minVersion: anyValue('min_version'),
    whatIsNewMessage: string('new'),
  }),
  budget: record('budget', {
    isBudgetEnable: boolean('enable_budget'),
    disableBudgetMessage: string('disable_budget_message'),
  }),
  award: record('award', {
    isAwardsEnable: boolean('enable_award'),
    disableAwardMessage: string('disable_award_message'),
  }),
  ADFS: record('ADFS', { isBrowserAdfsEnable: boolean('isBrowserAdfsEnable') }),
  help_center: record('help_center', { helpCenterUrl: string('url') }),
  login_endpoint: record('login_endpoint', { loginEndpoint: string('url') }),
  signup_endpoint: record('signup_endpoint', { signUpEndpoint: string('url') }),
  deeplinks_regex_for_webview: record('deeplinks_regex_for_webview', {
    deeplinkUrlPattern: set('deeplink_urls'),
  }),
};

/**
 * The values before any fetch: features are on, and '-1' stands in for both versions. Fields left
 * out here take the defaults of the record.
 */
const initialValues = (flavor: Flavor) =>
  new RemoteConfig({
    isBudgetEnable: true,
    disableBudgetMessage: 'Budget is currently under development.',
    isAwardsEnable: true,
    isBrowserAdfsEnable: true,
    currentVersion: '-1',
    minVersion: '-1',
    loginEndpoint: `${flavor.accounts}login?pltfm=2`,
  });

export class RemoteConfigValues extends TypeNamed {
  private currentConfig: RemoteConfig;

  constructor(
    private readonly source: RemoteValues,
    private readonly flavor: Flavor = FLAVOR,
  ) {
    super();
    this.currentConfig = initialValues(flavor);
  }

  /** Fetches the configuration. If a value is missing or invalid, the previous one stays. */
  async fetch(): Promise<RemoteConfig> {
    // A rejection here is not caught, so it reaches the caller and `currentConfig` stays as it
    // was.
    const texts = await this.source.fetch([...Object.keys(sectionRecords), 'isLogEnabled']);
    for (const [key, section] of Object.entries(sectionRecords)) {
      if (!texts[key]) continue;
      // The `try` is inside the loop so that one broken key doesn't stop the others. `copyWith`
      // runs last, so a section that fails to parse changes none of its fields.
      try {
        const json = JSON.parse(texts[key])[this.flavor.section];
        this.currentConfig = this.currentConfig.copyWith(
          definedFields(section.fromJson(json) as object),
        );
      } catch (error) {
        this.logError(`Error on Remote Config: ${key}`, error);
      }
    }
    // This value is plain text without sections. Only the exact text 'true' turns logging on; a
    // missing text gives false.
    const isLogEnabled = texts.isLogEnabled === 'true';
    this.currentConfig = this.currentConfig.copyWith({ isLogEnabled });
    return this.currentConfig;
  }
}

/**
 * Returns the fields that a section contains. Versions can be numbers or strings, so numbers are
 * converted to strings.
 */
function definedFields(section: object): object {
  // Without this filter, a budget section that has only a message would also pass an undefined
  // `isBudgetEnable` to `copyWith`.
  const definedEntries = Object.entries(section).filter(([, value]) => value !== undefined);
  const asText = (value: unknown) => (typeof value === 'number' ? String(value) : value);
  return Object.fromEntries(definedEntries.map(([name, value]) => [name, asText(value)]));
}

export const remoteConfigValues = singleton(() => new RemoteConfigValues(createRemoteValues()));
