import type { AppPlugin } from '@capacitor/app';
import type { BrowserPlugin } from '@capacitor/browser';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

/**
 * Tells when the user leaves the app, and when they are back. A phone then shows a picture of it in its
 * list of open apps: anything private has to disappear at once.
 */
export function onAppVisibilityChange(listener: (isHere: boolean) => void): StopListening {
  const plugin = nativePlugin<AppPlugin>('App');
  if (!plugin) return onDocumentVisibilityChange(listener);
  const cleanups = [
    // An iPhone lays a tab of its browser over the app, and says only when the user has closed it.
    nativePlugin<BrowserPlugin>('Browser')?.addListener('browserFinished', () => listener(true)),
    // An iPhone takes the picture after the first of these, Android after the second.
    plugin.addListener('appStateChange', ({ isActive }) => listener(isActive)),
    plugin.addListener('pause', () => listener(false)),
    plugin.addListener('resume', () => listener(true)),
  ].map((handle) => handle && createStopListening(handle));
  return () => {
    for (const stop of cleanups) stop?.();
  };
}

function onDocumentVisibilityChange(listener: (isHere: boolean) => void): StopListening {
  const notify = () => listener(!document.hidden);
  document.addEventListener('visibilitychange', notify);
  return () => document.removeEventListener('visibilitychange', notify);
}
