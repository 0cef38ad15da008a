import type { AppPlugin } from '@capacitor/app';
import type { BrowserPlugin } from '@capacitor/browser';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

/**
 * Calls the listener when the app is hidden or shown again. Phones then take a screenshot of the
 * app for the list of open apps, so private content must disappear at once.
 */
export function onAppVisibilityChange(listener: (isVisible: boolean) => void): StopListening {
  const plugin = nativePlugin<AppPlugin>('App');
  if (!plugin) return onDocumentVisibilityChange(listener);
  const cleanups = [
    // On iOS, a browser tab covers the app, and only its closing is reported.
    nativePlugin<BrowserPlugin>('Browser')?.addListener('browserFinished', () => listener(true)),
    // iOS takes the screenshot after `appStateChange`, Android after `pause`.
    plugin.addListener('appStateChange', ({ isActive }) => listener(isActive)),
    plugin.addListener('pause', () => listener(false)),
    plugin.addListener('resume', () => listener(true)),
  ].map((handle) => handle && createStopListening(handle));
  return () => {
    for (const stop of cleanups) stop?.();
  };
}

function onDocumentVisibilityChange(listener: (isVisible: boolean) => void): StopListening {
  const notify = () => listener(!document.hidden);
  document.addEventListener('visibilitychange', notify);
  return () => document.removeEventListener('visibilitychange', notify);
}
