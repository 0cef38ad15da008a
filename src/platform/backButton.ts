import type { AppPlugin } from '@capacitor/app';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

/** Handles Android's back button. If `goBack` returns false, the app is minimized. */
export function onBackButton(goBack: () => boolean): StopListening {
  const plugin = nativePlugin<AppPlugin>('App');
  if (!plugin) return () => {};
  return createStopListening(
    plugin.addListener('backButton', () => {
      if (!goBack()) void plugin.minimizeApp();
    }),
  );
}
