import type { SplashScreenPlugin } from '@capacitor/splash-screen';
import { nativePlugin } from './nativePlugin';

export async function hideSplashScreen(): Promise<void> {
  await nativePlugin<SplashScreenPlugin>('SplashScreen')?.hide();
}
