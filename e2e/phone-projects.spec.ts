/*
 * Checks the native Android and iOS projects without building them. The first test runs `cap
 * sync`, which updates these projects, and the others compare their manifests, property lists,
 * Gradle files and Xcode project with `package.json`, the installed plugins and the build settings
 * of the web app. XML is parsed in a browser page, which is why some tests need the `page`
 * fixture.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { stripVTControlCharacters } from 'node:util';
import { expect, type Page, test } from '@playwright/test';
import { parse } from '@plist/parse';
// @ts-expect-error The package has no types.
import { parseFile } from 'gradle-to-js/lib/parser.js';
import { resolveConfig } from 'vite';
import { 'module.exports' as phones } from '../capacitor.config.js';
import { runCapacitor } from '../tools/lib/capacitor.mjs';

/**
 * Paths are relative to the working directory, so the tests must run from the root of the project.
 */
const readText = (file: string) => readFileSync(file, 'utf8');
/**
 * `readdirSync` returns paths relative to `folder`. The filter therefore skips only nested
 * `node_modules`, while `folder` itself may be inside `node_modules`, as it is for the sources of
 * the plugins.
 */
const filesIn = (folder: string, fileNamePattern: RegExp) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => fileNamePattern.test(file) && !file.includes('node_modules'))
    .map((file) => `${folder}/${file}`);

const { version, dependencies } = JSON.parse(readText('package.json'));
/**
 * A dependency counts as a plugin if its own `package.json` has a `capacitor` entry. Development
 * dependencies aren't considered.
 */
const plugins = Object.keys(dependencies).filter(
  (name) => JSON.parse(readText(`node_modules/${name}/package.json`)).capacitor,
);
const manifest = 'android/app/src/main/AndroidManifest.xml';
const infoPlist = parse(readText('ios/App/App/Info.plist')) as Readonly<Record<string, unknown>>;

/**
 * Returns an attribute of all elements in an XML file that match the selector. Throws if the XML is
 * invalid.
 */
const readXmlAttributes = (
  page: Page,
  file: string,
  selector: string,
  attribute = 'android:name',
) =>
  page.evaluate(
    ({ text, selector, attribute }) => {
      const document = new DOMParser().parseFromString(text, 'application/xml');
      // `DOMParser` doesn't throw on invalid XML. It returns a document that contains a
      // `parsererror` element instead.
      const parserError = document.querySelector('parsererror');
      if (parserError) throw new Error(parserError.textContent ?? '');
      // Elements without the attribute give null. `getAttribute` needs the name with its prefix,
      // while selectors match any namespace with `*|`.
      return Array.from(document.querySelectorAll(selector), (element) =>
        element.getAttribute(attribute),
      );
    },
    { text: readText(file), selector, attribute },
  );

interface XcodeProject {
  readonly objects: Readonly<Record<string, XcodeObject>>;
}

/**
 * The project file keeps files, build phases and configurations in one flat record, so each field
 * exists on only some of the objects.
 */
interface XcodeObject {
  readonly path?: string;
  readonly sourceTree?: string;
  readonly shellScript?: string;
  readonly buildSettings?: Readonly<Record<string, unknown>>;
}

const existsInApp = (path: string) => [`ios/App/${path}`, `ios/App/App/${path}`].some(existsSync);

// Run the tests in order. The first one writes into the projects that the others read.
test.describe.configure({ mode: 'default' });

test('Capacitor finds all plugins for Android and iOS', () => {
  // The first run downloads a Node.js version that Capacitor needs.
  test.slow();
  const { status, stdout } = runCapacitor(['sync'], { stdio: 'pipe' });
  // Color codes would get between the words and line breaks that the pattern below expects.
  const report = stripVTControlCharacters(String(stdout));
  expect(status, report).toBe(0);
  const keys = {
    android: 'android/app/google-services.json',
    ios: 'ios/App/App/GoogleService-Info.plist',
  };
  for (const [phone, file] of Object.entries(keys)) {
    // Captures the indented lines below the heading of one platform. Without a match, `list` is
    // empty, `match` returns null, and the expectation fails.
    const [, list = ''] = new RegExp(`plugins for ${phone}:\\n((?: .*\\n)+)`).exec(report) ?? [];
    // Without the Firebase configuration file of a platform, its Firebase plugins aren't required,
    // but they may still be listed.
    const expectedPlugins = plugins.filter(
      (name) => existsSync(file) || !name.includes('firebase'),
    );
    expect(list.match(/\S+(?=@\d)/g)).toEqual(expect.arrayContaining(expectedPlugins));
  }
});

test('the Android app asks only for the permissions that its plugins need', async ({ page }) => {
  const requestedPermissions = plugins
    .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .map((file) => readXmlAttributes(page, file, 'uses-permission'));
  const declaredPermissions = await readXmlAttributes(page, manifest, 'uses-permission');
  // Elements marked with `node="remove"` tell Android's manifest merger to drop a permission that
  // a plugin declares. They also match the plain `uses-permission` selector above, so their names
  // must be filtered out of the combined set.
  const removedPermissions = await readXmlAttributes(
    page,
    manifest,
    'uses-permission[*|node=remove]',
  );
  const permissions = new Set([
    ...declaredPermissions,
    ...(await Promise.all(requestedPermissions)).flat(),
  ]);
  // The list is exact, so a plugin update that brings another permission fails here until it is
  // either removed in the manifest or added to this list.
  expect([...permissions].filter((name) => !removedPermissions.includes(name)).sort()).toEqual([
    'android.permission.ACCESS_NETWORK_STATE',
    'android.permission.INTERNET',
    'android.permission.POST_NOTIFICATIONS',
    'android.permission.WAKE_LOCK',
  ]);
});

test('the iOS app explains all permissions of its plugins in every language', () => {
  const sources = plugins.flatMap((name) => filesIn(`node_modules/${name}/ios`, /\.swift$/));
  const requestedPermissions = sources.flatMap(
    (file) => readText(file).match(/NS\w+UsageDescription/g) ?? [],
  );
  // `arrayContaining` accepts everything when its list is empty, so a search that finds nothing
  // must fail here.
  expect(requestedPermissions).not.toEqual([]);
  expect(Object.keys(infoPlist)).toEqual(expect.arrayContaining(requestedPermissions));

  const { strings } = JSON.parse(readText('ios/App/App/InfoPlist.xcstrings'));
  const reasons = Object.keys(infoPlist).filter((key) => key.endsWith('UsageDescription'));
  // Compares in both directions: no explanation may lack translations, and no translation may be
  // left without its key in `Info.plist`.
  expect(Object.keys(strings).sort()).toEqual(reasons.sort());
  for (const reason of reasons) {
    const { localizations } = strings[reason];
    // Arrays are compared in order, so the languages must have the same order in both files.
    expect(Object.keys(localizations)).toEqual(infoPlist.CFBundleLocalizations);
    expect(localizations.en.stringUnit.value).toBe(infoPlist[reason]);
  }
});

test('the build supports the oldest systems that the app can be installed on', async () => {
  const { build } = await resolveConfig({}, 'build');
  const project = readText('ios/App/App.xcodeproj/project.pbxproj');
  const iphones = project.matchAll(/IPHONEOS_DEPLOYMENT_TARGET = (.+);/g);
  expect(build.target).toContain(`chrome${phones.android?.minWebViewVersion}`);
  // For example, `IPHONEOS_DEPLOYMENT_TARGET = 16.0;` requires the target `ios16.0`.
  for (const [, version] of iphones) expect(build.target).toContain(`ios${version}`);
});

test('links, versions and files of the native projects match the app', async ({ page }) => {
  const hosts = readText('src/core/config/environment.ts').matchAll(/host: '(.+?)'/g);
  // Each host is followed by its wildcard: `a.example` gives `a.example` and `*.a.example`. The
  // manifest and the entitlements must list them in this order.
  const ownHosts = Array.from(hosts, ([, host]) => [host, `*.${host}`]).flat();
  expect(await readXmlAttributes(page, manifest, 'data[*|host]', 'android:host')).toEqual(ownHosts);
  const rights = parse(readText('ios/App/App/App.entitlements')) as Readonly<
    Record<string, unknown>
  >;
  const domains = rights['com.apple.developer.associated-domains'];
  expect(domains).toEqual(ownHosts.map((host) => `applinks:${host}`));

  const project = parse(
    readText('ios/App/App.xcodeproj/project.pbxproj'),
  ) as unknown as XcodeProject;
  const objects = Object.values(project.objects);
  // Keeps only the build settings that carry the version of the app, and drops all other objects
  // of the project.
  const app = objects.flatMap(({ buildSettings }) =>
    buildSettings?.MARKETING_VERSION ? buildSettings : [],
  );
  expect(app).toHaveLength(2);
  for (const settings of app) {
    // Without this flag, the app crashes on start, because of Firebase Analytics.
    expect(settings).toMatchObject({
      MARKETING_VERSION: version,
      OTHER_LDFLAGS: expect.arrayContaining(['-ObjC']),
    });
  }
  for (const { path, sourceTree, shellScript } of objects) {
    // Only paths with the source tree `<group>` are relative to a folder of the project. Others
    // can point into the SDK or the build output.
    if (sourceTree === '<group>' && path) expect(existsInApp(path), path).toBe(true);
    // With `-n`, the shell only parses the script and runs nothing. A syntax error makes
    // `execFileSync` throw.
    if (shellScript) execFileSync('sh', ['-n', '-c', shellScript]);
  }
  const { ext } = await parseFile('android/variables.gradle');
  const { android } = await parseFile('android/app/build.gradle');
  expect(android.defaultConfig.applicationId).toBe('com.morvane.teams');
  // Each name that the build file reads from `versions` must be defined in `variables.gradle`, or
  // the Gradle build would fail.
  for (const [, name = ''] of readText('android/app/build.gradle').matchAll(/versions\.(\w+)/g)) {
    expect(ext).toHaveProperty(name);
  }
  // The returned attributes don't matter here. The call fails the test if a file isn't valid XML.
  for (const file of filesIn('android/app/src', /\.xml$/)) await readXmlAttributes(page, file, '*');
  for (const file of filesIn('ios/App/App', /\.(storyboard|xcprivacy)$/))
    await readXmlAttributes(page, file, '*');
});
