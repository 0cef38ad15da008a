import { Capacitor } from '@capacitor/core';

/**
 * Returns the origin of the server that delivered the app. On phones, the app is part of the
 * installation and has no server, except with live reload during development.
 */
export function appServerUrl(): string | undefined {
  const page = globalThis.location;
  const isBundled = Capacitor.isNativePlatform() && page?.host === 'localhost';
  return isBundled ? undefined : page?.origin;
}
