import { Capacitor } from '@capacitor/core';

/** Where people get the app; settings of the deployment. Google's shop finds it by its package. */
const googleStore: string = import.meta.env.VITE_APP_STORE ?? 'https://play.google.com';

/** The app's own page at Apple's, whose address holds a number that only Apple knows. */
const appleStorePage: string = import.meta.env.VITE_IOS_STORE_PAGE ?? 'https://apps.apple.com/';

/** The page on which the users of this device find a newer version. */
export const appStorePage = (packageName: string): string =>
  Capacitor.getPlatform() === 'ios'
    ? appleStorePage
    : `${googleStore}/store/apps/details?id=${encodeURIComponent(packageName)}`;
