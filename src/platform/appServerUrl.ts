import { Capacitor } from '@capacitor/core';

/**
 * The server from which the app was loaded. A phone brings the app itself and has none, unless its
 * developer lets it load what is being worked on.
 */
export function appServerUrl(): string | undefined {
  const page = globalThis.location;
  const isBroughtAlong = Capacitor.isNativePlatform() && page?.host === 'localhost';
  return isBroughtAlong ? undefined : page?.origin;
}
