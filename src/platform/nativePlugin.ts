import { Capacitor, registerPlugin } from '@capacitor/core';

const registered = new Map<string, unknown>();

/**
 * The plugin of that name where the app runs on a phone and was built with it; nothing in a browser.
 * Packages of plugins are imported for their types only: their own browser versions would be fetched
 * when first used, and ours stand beside.
 */
export function nativePlugin<T>(name: string): T | undefined {
  if (!Capacitor.isPluginAvailable(name)) return undefined;
  if (!registered.has(name)) registered.set(name, registerPlugin<T>(name));
  return registered.get(name) as T;
}
