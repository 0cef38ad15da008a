import { Capacitor, CapacitorHttp } from '@capacitor/core';

/** The phone's own HTTP client. A browser has none to offer. */
export function nativeHttp(): typeof CapacitorHttp | undefined {
  return Capacitor.isNativePlatform() ? CapacitorHttp : undefined;
}
