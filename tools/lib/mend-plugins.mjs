import { readFileSync, writeFileSync } from 'node:fs';

/*
 * One plugin calls what Capacitor has dropped since, and would not compile. To go, with the hook in
 * package.json that runs this, as soon as the plugin has a version for Capacitor 9.
 */
const plugin = 'node_modules/@capacitor-firebase/crashlytics';
const android = 'android/src/main/java/io/capawesome/capacitorjs/plugins/firebase/crashlytics';

mend(`${android}/FirebaseCrashlyticsPlugin.java`, 'call.getData().has("value")');
mend('ios/Plugin/FirebaseCrashlyticsPlugin.swift', 'call.getAny("value") != nil');

/**
 * @param {string} file
 * @param {string} now
 */
function mend(file, now) {
  const source = readFileSync(`${plugin}/${file}`, 'utf8');
  const mended = source.replace('call.hasOption("value")', now);
  if (mended !== source) writeFileSync(`${plugin}/${file}`, mended);
}
