/*
 * Builds the plugin headers for the simulated native bridge by searching Java and Kotlin sources
 * with regular expressions. Each source file yields one plugin or none. The paths are relative, so
 * the process must run in the folder that holds `package.json` and `node_modules`.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';

export const CAPACITOR_SOURCE = 'node_modules/@capacitor/android/capacitor/src/main';

/** Returns the plugins and their methods, read from the sources of the installed packages. */
export function listPhonePlugins(): readonly object[] {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const folders = Object.keys(dependencies).map((name) => `node_modules/${name}/android/src/main`);
  // Packages without Android sources drop out here, before their folder is read.
  return [...folders, `${CAPACITOR_SOURCE}/java/com/getcapacitor/plugin`]
    .filter(existsSync)
    .flatMap((folder) => readSources(folder).flatMap(parsePlugin));
}

const readSources = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(java|kt)$/.test(file))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'));

function parsePlugin(source: string): object[] {
  const [, options, className] = /^@CapacitorPlugin([\s\S]*?)class (\w+)/m.exec(source) ?? [];
  if (!className) return [];
  const ownMethods = source.matchAll(/@PluginMethod(?:\((.*)\))?\s[^{;]*?(?:void|fun) (\w+)\(/g);
  const methods = [
    // Listeners have no return type, because they can be called repeatedly.
    { name: 'addListener' },
    { name: 'removeListener' },
    ...inheritedMethods.map((name) => ({ name, rtype: 'promise' })),
    ...Array.from(ownMethods, ([, kind, name]) => ({ name, rtype: kind ? 'callback' : 'promise' })),
  ];
  return [{ name: /name = "(\w+)"/.exec(options ?? '')?.[1] ?? className, methods }];
}

const inheritedMethods = ['checkPermissions', 'requestPermissions', 'removeAllListeners'];
