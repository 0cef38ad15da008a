import type { AppPlugin } from '@capacitor/app';
import { type StopListening, stopLater } from './listening';
import { nativePlugin } from './nativePlugin';

/** The phone's own back button. Where `goBack` has nothing to go back from, the app steps aside. */
export function onBackButton(goBack: () => boolean): StopListening {
  const plugin = nativePlugin<AppPlugin>('App');
  if (!plugin) return () => {};
  return stopLater(
    plugin.addListener('backButton', () => {
      if (!goBack()) void plugin.minimizeApp();
    }),
  );
}
