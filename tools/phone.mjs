import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir, hostname } from 'node:os';
import { join } from 'node:path';
import { buildIfChanged } from './lib/build.mjs';
import { runCapacitor } from './lib/capacitor.mjs';
import { installPackages, stop } from './lib/install.mjs';

const phones = {
  android: {
    maker: `Android Studio (https://developer.android.com/studio).
If it is installed in a place of your own, CAPACITOR_ANDROID_STUDIO_PATH says where its program is`,
    places: [
      process.env.CAPACITOR_ANDROID_STUDIO_PATH ?? '',
      '/Applications/Android Studio.app',
      '/usr/local/android-studio/bin/studio',
      '/usr/local/android-studio/bin/studio.sh',
      'C:\\Program Files\\Android\\Android Studio\\bin\\studio64.exe',
    ],
    keys: 'android/app/google-services.json',
    useLocalBackend: `Connect the phone, keep "npm start" running in another terminal, and start this command with
SERVER=http://localhost:4200`,
  },
  ios: {
    maker: 'Xcode, which runs on a Mac only (https://developer.apple.com/xcode)',
    places: ['/Applications/Xcode.app'],
    keys: 'ios/App/App/GoogleService-Info.plist',
    useLocalBackend: `Keep "HOST=0.0.0.0 npm start" running in another terminal, and start this command with
SERVER=http://${hostname()}:4200. The phone must be in the same network.`,
  },
};

const name = process.argv[2] === 'ios' ? 'ios' : 'android';
const { maker, places, keys, useLocalBackend } = phones[name];
const server = process.env.SERVER;

installPackages();
await buildIfChanged();
if (runCapacitor(['sync', name]).status !== 0) stop('The project could not be brought up to date.');

console.log();
if (!existsSync(keys)) {
  console.log(`Without the deployment's ${keys}, push messages and crash reports stay off.`);
}
if (server) {
  console.log(`The phone loads the app from ${server}, as long as that runs.`);
  if (name === 'android') forwardPort(new URL(server));
} else {
  console.log(
    `The app talks to its deployment. To use the local backend with its sample company instead:\n${useLocalBackend}`,
  );
}
if (!places.some(existsSync)) stop(`The project is ready. What is missing to open it is ${maker}.`);
runCapacitor(['open', name]);
console.log('Choose the phone there, and press Run.');

/**
 * Forwards a port of the connected Android device to this machine, so that localhost works on both.
 * @param {URL} url
 */
function forwardPort(url) {
  if (url.hostname !== 'localhost') return;
  const defaultSdkPath = process.platform === 'darwin' ? 'Library/Android/sdk' : 'Android/Sdk';
  const sdk = process.env.ANDROID_HOME ?? join(homedir(), defaultSdkPath);
  const { status } = spawnSync(join(sdk, 'platform-tools', 'adb'), [
    'reverse',
    `tcp:${url.port}`,
    `tcp:${url.port}`,
  ]);
  if (status !== 0) console.log('No phone is connected yet: run this again when one is.');
}
