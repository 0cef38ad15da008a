import { readFileSync, writeFileSync } from 'node:fs';

/*
 * What plugins do wrong on phones and offer no setting for. It runs before "cap sync" (see package.json)
 * and refuses to go on where a plugin's newer version reads differently: then look whether the plugin has
 * mended it itself, and take it out here.
 */

/** @typedef {{ was: string; is: string }} Mend */

// It calls what Capacitor 9 has dropped, and would not compile.
const hasValue = 'call.hasOption("value")';
const crashlytics = '@capacitor-firebase/crashlytics';
mend(
  `${crashlytics}/android/src/main/java/io/capawesome/capacitorjs/plugins/firebase/crashlytics/FirebaseCrashlyticsPlugin.java`,
  [{ was: hasValue, is: 'call.getData().has("value")' }],
);
mend(`${crashlytics}/ios/Plugin/FirebaseCrashlyticsPlugin.swift`, [
  { was: hasValue, is: 'call.getAny("value") != nil' },
]);

const browser = '@capgo/inappbrowser';
const browserOnAndroid = `${browser}/android/src/main/java/ee/forgr/capacitor_inappbrowser`;

const openedByPage = `
                                intent = new Intent(Intent.ACTION_VIEW, Uri.parse(url));
                            }`;
const noAppFound = `
                            Log.w("InAppBrowser", "No handler for external URL: " + url, e);
                            if (shouldEmitCustomSchemeEvent`;
const popupIntent = 'browserIntent.setFlags(Intent.FLAG_ACTIVITY_NEW_TASK);';
const closesAtOnce = `
            super.onBackPressed();
        }`;

mend(`${browserOnAndroid}/WebViewDialog.java`, [
  // A web page reaches only those screens of apps that are open to all web pages, as in every browser.
  {
    was: openedByPage,
    is: `${openedByPage}
                            intent.addCategory(Intent.CATEGORY_BROWSABLE);
                            intent.setComponent(null);
                            intent.setSelector(null);`,
  },
  {
    was: popupIntent,
    is: `browserIntent.addCategory(Intent.CATEGORY_BROWSABLE).${popupIntent.slice(14)}`,
  },
  // What an app refuses to open must not end ours.
  {
    was: `} catch (ActivityNotFoundException e) {${noAppFound}`,
    is: `} catch (RuntimeException e) {${noAppFound}`,
  },
  // On a page without history the back button did nothing: it asks what the arrow in the bar asks.
  {
    was: closesAtOnce,
    is: `${closesAtOnce} else {
            findViewById(R.id.closeButton).performClick();
        }`,
  },
]);

// Many websites store their sign-in outside of their cookies. This also deletes the data of the app's own
// web view, except for its session storage, so on phones the app stores everything in files and plugins.
const cookiesOnAndroid = 'cookieManager.removeAllCookies(null);';
mend(`${browserOnAndroid}/InAppBrowserPlugin.java`, [
  {
    was: cookiesOnAndroid,
    is: `android.webkit.WebStorage.getInstance().deleteAllData();
        ${cookiesOnAndroid}`,
  },
]);
mend(`${browser}/ios/Sources/InAppBrowserPlugin/InAppBrowserPlugin.swift`, [
  {
    was: 'let dataTypes = Set([WKWebsiteDataTypeCookies])',
    is: `URLCache.shared.removeAllCachedResponses()
            let dataTypes = WKWebsiteDataStore.allWebsiteDataTypes().subtracting([WKWebsiteDataTypeSessionStorage])`,
  },
]);

// A phone without room left for the picked photo got no answer, or ended the app with what was being
// written in it: the plugin looked at the missing copy before it told of it.
const readsCopy = 'exif.copyExif(newUri.getPath());';
mend(
  '@capacitor/camera/android/src/main/java/com/capacitorjs/plugins/camera/LegacyCameraFlow.java',
  [8, 12].map((indent) => {
    const before = `bitmapOutputStream);\n${' '.repeat(indent)}`;
    return { was: before + readsCopy, is: `${before}if (newUri != null) ${readsCopy}` };
  }),
);

/**
 * @param {string} name
 * @param {Mend[]} mends
 */
function mend(name, mends) {
  const file = `node_modules/${name}`;
  const source = readFileSync(file, 'utf8');
  const mended = mends.reduce((text, { was, is }) => {
    if (text.includes(is)) return text;
    if (text.split(was).length !== 2) throw new Error(`${name} has changed: no single\n${was}`);
    return text.replace(was, () => is);
  }, source);
  if (mended !== source) writeFileSync(file, mended);
}
