import { AppLogger } from '#/core/logging/appLogger';
import { FLAVOR } from './environment';

/** Keys that the deployment gives to the build. Where one is missing, its service does nothing. */
const AmplitudeKey: string = import.meta.env.VITE_AMPLITUDE_KEY ?? '';
export const POST_HOG_API_KEY: string = import.meta.env.VITE_POST_HOG_API_KEY ?? '';
export const POST_HOG_HOST: string =
  import.meta.env.VITE_POST_HOG_HOST ?? 'https://us.i.posthog.com';

/** With it the service tells the app's own requests for gift cards from others. */
export const GIFT_CARD_KEY: string = import.meta.env.VITE_GIFT_CARD_KEY ?? '';

export function logBuildConfiguration(): void {
  AppLogger.info(FLAVOR, 'FLAVOR');
  AppLogger.info(AmplitudeKey, 'AmplitudeKey');
}
