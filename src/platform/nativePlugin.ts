import { Capacitor, registerPlugin } from '@capacitor/core';

const registeredPlugins = new Map<string, unknown>();

/**
 * Returns a native plugin, or `undefined` in browsers and in builds without it. Import only types
 * from plugin packages. Their web versions would be loaded on first use, but this folder has its
 * own.
 */
export function nativePlugin<T>(name: string): T | undefined {
  if (!Capacitor.isPluginAvailable(name)) return undefined;
  if (!registeredPlugins.has(name)) registeredPlugins.set(name, registerPlugin<T>(name));
  return registeredPlugins.get(name) as T;
}
