import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

/** Installs the packages of the lock file, unless all are installed already. */
export function installPackages() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    stop(`Node.js 20.19 or later is needed; this is ${process.version}.`);
  }
  if (isInstalled()) return;
  console.log('Installing packages …');
  // Hide npm's warning that Capacitor's CLI needs a newer Node.js, because `capacitor` provides it.
  const options = ['--include=dev', '--prefer-offline', '--no-progress', '--loglevel=error'];
  const { status } = npm(['ci', ...options]);
  if (status !== 0) stop('The packages could not be installed; the lines above say why.');
}

/**
 * Runs npm. If npm started this program, the same npm is used.
 * @param {string[]} arguments_
 * @param {import('node:child_process').SpawnSyncOptions} [options]
 */
export function npm(arguments_, options) {
  const program = process.env.npm_execpath;
  const settings = { stdio: /** @type {const} */ ('inherit'), ...options };
  return program?.endsWith('.js')
    ? spawnSync(process.execPath, [program, ...arguments_], settings)
    : spawnSync('npm', arguments_, { shell: process.platform === 'win32', ...settings });
}

function isInstalled() {
  const requestedPackages = packagesIn('package-lock.json');
  const result = packagesIn('node_modules/.package-lock.json');
  if (!requestedPackages || !result) return false;
  return Object.entries(requestedPackages).every(([path, { version, optional }]) => {
    // Optional packages for other platforms are in the lock file, but are never installed here.
    if (path === '' || (optional && !result[path])) return true;
    return result[path]?.version === version;
  });
}

/**
 * @param {string} lockFile
 * @returns {Record<string, { version?: string; optional?: boolean }> | undefined}
 */
function packagesIn(lockFile) {
  try {
    return JSON.parse(readFileSync(lockFile, 'utf8')).packages;
  } catch {
    return undefined;
  }
}

/**
 * @param {string} reason
 * @returns {never}
 */
export function stop(reason) {
  console.error(reason);
  process.exit(1);
}
