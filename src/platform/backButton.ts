import type { AppPlugin } from '@capacitor/app';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

/** The phone's own back button. Where `goBack` has nothing to go back from, the app steps aside. */
export function onBackButton(goBack: () => boolean): StopListening {
  const plugin = nativePlugin<AppPlugin>('App');
  if (!plugin) return () => {};
  return createStopListening(
    plugin.addListener('backButton', () => {
      if (!goBack()) void plugin.minimizeApp();
    }),
  );
}
