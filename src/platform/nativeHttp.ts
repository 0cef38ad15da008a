/*
 * Returns Capacitor's native HTTP client in the native app, and `undefined` in browsers.
 */
import { Capacitor, CapacitorHttp } from '@capacitor/core';

export function nativeHttp(): typeof CapacitorHttp | undefined {
  return Capacitor.isNativePlatform() ? CapacitorHttp : undefined;
}
