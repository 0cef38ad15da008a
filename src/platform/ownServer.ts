import { Capacitor } from '@capacitor/core';

/**
 * The server from which a browser loaded the app. A phone brings the app itself and has none, unless
 * the build names one: that is how it finds the company played on its developer's machine.
 */
export function ownServer(): string | undefined {
  return Capacitor.isNativePlatform() ? import.meta.env.VITE_SERVER : globalThis.location?.origin;
}
