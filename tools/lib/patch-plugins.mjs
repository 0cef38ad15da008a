import { readFileSync, writeFileSync } from 'node:fs';

/*
 * Patches bugs of Capacitor plugins that no setting avoids. "cap sync" runs this first (see
 * package.json). It fails if a new version of a plugin has different code. In this case, check
 * whether the plugin has fixed the bug, and delete the patch.
 */

/** @typedef {{ search: string; replacement: string }} Patch */

// Crashlytics calls a method that Capacitor 9 has removed, so it wouldn't compile.
const removedCall = 'call.hasOption("value")';
const crashlytics = '@capacitor-firebase/crashlytics';
patchPlugin(
  `${crashlytics}/android/src/main/java/io/capawesome/capacitorjs/plugins/firebase/crashlytics/FirebaseCrashlyticsPlugin.java`,
  [{ search: removedCall, replacement: 'call.getData().has("value")' }],
);
patchPlugin(`${crashlytics}/ios/Plugin/FirebaseCrashlyticsPlugin.swift`, [
  { search: removedCall, replacement: 'call.getAny("value") != nil' },
]);

const browser = '@capgo/capacitor-inappbrowser';
const browserOnAndroid = `${browser}/android/src/main/java/ee/forgr/capacitor_inappbrowser`;

const openedByPage = `
                                intent = new Intent(Intent.ACTION_VIEW, Uri.parse(url));
                            }`;
const noAppFound = `
                            Log.w("InAppBrowser", "No handler for external URL: " + url, e);
                            if (shouldEmitCustomSchemeEvent`;
const popupIntent = 'browserIntent.setFlags(Intent.FLAG_ACTIVITY_NEW_TASK);';
const ignoredBackButton = `
            case IGNORE:
                `;

patchPlugin(`${browserOnAndroid}/WebViewDialog.java`, [
  // As in every browser, web pages may only open screens that apps offer to browsers (`BROWSABLE`).
  {
    search: openedByPage,
    replacement: `${openedByPage}
                            intent.addCategory(Intent.CATEGORY_BROWSABLE);
                            intent.setComponent(null);
                            intent.setSelector(null);`,
  },
  {
    search: popupIntent,
    replacement: `browserIntent.addCategory(Intent.CATEGORY_BROWSABLE).${popupIntent.slice(14)}`,
  },
  // A rejected intent must not crash the app.
  {
    search: `} catch (ActivityNotFoundException e) {${noAppFound}`,
    replacement: `} catch (RuntimeException e) {${noAppFound}`,
  },
  // The Android back button did nothing on a page without history. Let it act like the close
  // button, which may ask the user to confirm.
  {
    search: `${ignoredBackButton}return;`,
    replacement: `${ignoredBackButton}findViewById(R.id.closeButton).performClick();
                return;`,
  },
]);

// Signing out must also delete web storage, where many websites store their session. This includes
// the storage of the app's own web view, but not `sessionStorage` on iPhones. On phones, the app
// therefore stores its data in files and plugins. Before iOS 17, websites share the storage of the
// app.
const cookiesOnAndroid = 'cookieManager.removeAllCookies(null);';
patchPlugin(`${browserOnAndroid}/CapgoInAppBrowserPlugin.java`, [
  {
    search: cookiesOnAndroid,
    replacement: `android.webkit.WebStorage.getInstance().deleteAllData();
        ${cookiesOnAndroid}`,
  },
]);
patchPlugin(`${browser}/ios/Sources/InAppBrowserPlugin/InAppBrowserPlugin.swift`, [
  {
    search: `let dataStores = self.dataStores(for: targetId)
            if dataStores.isEmpty {
                call.reject("WebView is not initialized")
                return
            }

            let dataTypes = Set([WKWebsiteDataTypeCookies])`,
    replacement: `URLCache.shared.removeAllCachedResponses()
            let dataStores = self.allBrowsingDataStores() + [WKWebsiteDataStore.default()]
            let dataTypes = WKWebsiteDataStore.allWebsiteDataTypes().subtracting([WKWebsiteDataTypeSessionStorage])`,
  },
]);

// If the device had no free storage, picking a photo never returned, or crashed the app. The plugin
// used the copy of the photo before checking whether it exists.
const copyExifCall = 'exif.copyExif(newUri.getPath());';
patchPlugin(
  '@capacitor/camera/android/src/main/java/com/capacitorjs/plugins/camera/LegacyCameraFlow.java',
  [8, 12].map((indent) => {
    const codeBefore = `bitmapOutputStream);\n${' '.repeat(indent)}`;
    return {
      search: codeBefore + copyExifCall,
      replacement: `${codeBefore}if (newUri != null) ${copyExifCall}`,
    };
  }),
);

/**
 * @param {string} name
 * @param {Patch[]} patches
 */
function patchPlugin(name, patches) {
  const file = `node_modules/${name}`;
  const source = readFileSync(file, 'utf8');
  const patchedText = patches.reduce((text, { search, replacement }) => {
    if (text.includes(replacement)) return text;
    if (text.split(search).length !== 2)
      throw new Error(`${name} has changed: no single\n${search}`);
    return text.replace(search, () => replacement);
  }, source);
  if (patchedText !== source) writeFileSync(file, patchedText);
}
