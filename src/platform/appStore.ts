import { Capacitor } from '@capacitor/core';

const googleStore: string = import.meta.env.VITE_APP_STORE ?? 'https://play.google.com';

/** The app's page in Apple's App Store. Its URL contains a number that Apple assigns. */
const appleStorePage: string = import.meta.env.VITE_IOS_STORE_PAGE ?? 'https://apps.apple.com/';

export const appStorePage = (packageName: string): string =>
  Capacitor.getPlatform() === 'ios'
    ? appleStorePage
    : `${googleStore}/store/apps/details?id=${encodeURIComponent(packageName)}`;
