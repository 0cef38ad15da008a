import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { buildWhatChanged } from './lib/build.mjs';
import { capacitor } from './lib/capacitor.mjs';
import { installPackages, stop } from './lib/install.mjs';

const phones = {
  android: {
    maker: 'Android Studio (https://developer.android.com/studio)',
    places: [
      process.env.CAPACITOR_ANDROID_STUDIO_PATH ?? '',
      '/Applications/Android Studio.app',
      '/usr/local/android-studio/bin/studio',
      'C:\\Program Files\\Android\\Android Studio\\bin\\studio64.exe',
    ],
    keys: 'android/app/google-services.json',
  },
  ios: {
    maker: 'Xcode, which runs on a Mac only (https://developer.apple.com/xcode)',
    places: ['/Applications/Xcode.app'],
    keys: 'ios/App/App/GoogleService-Info.plist',
  },
};

const name = process.argv[2] === 'ios' ? 'ios' : 'android';
const { maker, places, keys } = phones[name];
const server = process.env.VITE_SERVER;

installPackages();
await buildWhatChanged();
if (capacitor(['sync', name]).status !== 0) stop('The project could not be brought up to date.');

console.log();
if (!existsSync(keys)) {
  console.log(`Without the deployment's ${keys}, push messages and crash reports stay off.`);
}
if (server) {
  console.log(`The app talks to ${server}.`);
  if (name === 'android') lendPort(new URL(server));
} else {
  console.log(`The app talks to its deployment. To let it talk to the made-up company, have "npm start"
run beside it and begin this command with VITE_SERVER=http://localhost:4200.`);
}
if (!places.some(existsSync)) stop(`The project is ready. What is missing to open it is ${maker}.`);
capacitor(['open', name]);
console.log('Choose the phone there, and press Run.');

/**
 * Lets a connected phone reach a server on this machine under the same address.
 * @param {URL} address
 */
function lendPort({ hostname, port }) {
  if (hostname !== 'localhost') return;
  const usual = process.platform === 'darwin' ? 'Library/Android/sdk' : 'Android/Sdk';
  const sdk = process.env.ANDROID_HOME ?? join(homedir(), usual);
  const { status } = spawnSync(join(sdk, 'platform-tools', 'adb'), [
    'reverse',
    `tcp:${port}`,
    `tcp:${port}`,
  ]);
  if (status !== 0) console.log('No phone is connected yet: run this again when one is.');
}
