import type { ScreenOrientationPlugin } from '@capacitor/screen-orientation';
import { nativePlugin } from './nativePlugin';

/** Phones stay upright, tablets turn. A browser's window is the user's own business. */
export async function fixOrientation(): Promise<void> {
  const isTablet = Math.min(screen.width, screen.height) >= 550;
  if (isTablet) return;
  await nativePlugin<ScreenOrientationPlugin>('ScreenOrientation')?.lock({
    orientation: 'portrait',
  });
}
