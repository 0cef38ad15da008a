import { AppLogger } from '#/core/logging/appLogger';
import { COMPANY_BOARD_SITE, FLAVOR, GROUP_ICON_SITE } from './environment';

/** Keys that the deployment gives to the build. Where one is missing, its service does nothing. */
const AmplitudeKey: string = import.meta.env.VITE_AMPLITUDE_KEY ?? '';
export const POST_HOG_API_KEY: string = import.meta.env.VITE_POST_HOG_API_KEY ?? '';
export const POST_HOG_HOST: string =
  import.meta.env.VITE_POST_HOG_HOST ?? 'https://us.i.posthog.com';

/**
 * Hosts, with all below them, where people can't leave a vector picture of their own: such as the media
 * store of a deployment, if that takes photos only, or the makers of films that are shown here.
 */
export const PICTURE_HOSTS: readonly string[] = [
  ...[GROUP_ICON_SITE, COMPANY_BOARD_SITE].map((site) => new URL(site).host),
  ...['ytimg.com', 'img.youtube.com', 'vimeocdn.com'],
  ...String(import.meta.env.VITE_PICTURE_HOSTS ?? '').split(/[\s,]+/),
].filter(Boolean);

/** With it the service tells the app's own requests for gift cards from others. */
export const GIFT_CARD_KEY: string = import.meta.env.VITE_GIFT_CARD_KEY ?? '';

export function logBuildConfiguration(): void {
  AppLogger.info(FLAVOR, 'FLAVOR');
  AppLogger.info(AmplitudeKey, 'AmplitudeKey');
}
