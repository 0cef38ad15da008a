import type { PluginListenerHandle } from '@capacitor/core';

export type StopListening = () => void;

/**
 * Returns a function that removes the listener. Plugins return the listener's handle
 * asynchronously.
 */
export function createStopListening(handle: Promise<PluginListenerHandle>): StopListening {
  return () => {
    handle.then((listener) => listener.remove()).catch(() => {});
  };
}
