import { Capacitor, CapacitorHttp } from '@capacitor/core';

/** Returns the native HTTP client of phones, or `undefined` in browsers. */
export function nativeHttp(): typeof CapacitorHttp | undefined {
  return Capacitor.isNativePlatform() ? CapacitorHttp : undefined;
}
