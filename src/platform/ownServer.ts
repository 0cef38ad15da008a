import { Capacitor } from '@capacitor/core';

/** The server from which a browser loaded the app. A phone brings the app itself and has none. */
export function ownServer(): string | undefined {
  return Capacitor.isNativePlatform() ? undefined : globalThis.location?.origin;
}
