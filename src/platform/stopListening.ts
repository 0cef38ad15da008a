import type { PluginListenerHandle } from '@capacitor/core';

export type StopListening = () => void;

/** Plugins hand over a listener's handle later; the caller gets the way to stop it at once. */
export function createStopListening(handle: Promise<PluginListenerHandle>): StopListening {
  return () => {
    handle.then((listener) => listener.remove()).catch(() => {});
  };
}
