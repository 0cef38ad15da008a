import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import { nativePlugin } from './nativePlugin';

/** Counts page views in Firebase. Does nothing in builds without Firebase keys. */
interface UsageAnalytics {
  setUser(userId: string): Promise<void>;
  screen(name: string): Promise<void>;
}

export function createUsageAnalytics(): UsageAnalytics {
  const plugin = nativePlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics');
  return {
    setUser: async (userId) => plugin?.setUserId({ userId }),
    screen: async (screenName) => plugin?.setCurrentScreen({ screenName }),
  };
}
