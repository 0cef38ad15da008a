import type { SplashScreenPlugin } from '@capacitor/splash-screen';
import { nativePlugin } from './nativePlugin';

/** Lets go of the launch picture, which a phone shows until the first page is ready. */
export async function hideSplashScreen(): Promise<void> {
  await nativePlugin<SplashScreenPlugin>('SplashScreen')?.hide();
}
