import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = [
  // This build has no user interface, and opens a page in a fifth of the time.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const usualPaths = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** Returns the browser for end-to-end tests and benchmarks: the path in `CHROMIUM`, or an installed one. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...onPath, ...usualPaths].find(isProgram);
}

/** Like `findChromium`, but installs Chromium if none is found and the user is root on Debian or Ubuntu. */
export function ensureChromium() {
  const result = findChromium();
  if (result || process.getuid?.() !== 0 || !isProgram('/usr/bin/apt-get')) return result;
  console.log('Installing Chromium …');
  const apt = (/** @type {string[]} */ ...description) =>
    spawnSync('apt-get', ['-qq', '-y', ...description], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  apt('update');
  apt('install', '--no-install-recommends', 'chromium-headless-shell');
  if (!findChromium()) apt('install', '--no-install-recommends', 'chromium');
  return findChromium();
}

/** @param {string} path */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
