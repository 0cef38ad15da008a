import { AppLogger } from '#/core/logging/appLogger';
import { COMPANY_BOARD_SITE, FLAVOR, GROUP_ICON_SITE } from './environment';

/**
 * Keys of external services, set by environment variables of the build. Without its key, a service
 * is off.
 */
const AmplitudeKey: string = import.meta.env.VITE_AMPLITUDE_KEY ?? '';
export const POST_HOG_API_KEY: string = import.meta.env.VITE_POST_HOG_API_KEY ?? '';
export const POST_HOG_HOST: string =
  import.meta.env.VITE_POST_HOG_HOST ?? 'https://us.i.posthog.com';

/**
 * Hosts from which pictures can be loaded directly, because users can't upload SVG files there.
 * Their subdomains are included. Examples are a media store that only accepts photos, and video
 * platforms.
 */
export const PICTURE_HOSTS: readonly string[] = [
  ...[GROUP_ICON_SITE, COMPANY_BOARD_SITE].map((site) => new URL(site).host),
  ...['ytimg.com', 'img.youtube.com', 'vimeocdn.com'],
  ...String(import.meta.env.VITE_PICTURE_HOSTS ?? '').split(/[\s,]+/),
].filter(Boolean);

/** Proves to the backend that a request for gift cards comes from the app. */
export const GIFT_CARD_KEY: string = import.meta.env.VITE_GIFT_CARD_KEY ?? '';

export function logBuildConfiguration(): void {
  AppLogger.info(FLAVOR, 'FLAVOR');
  AppLogger.info(AmplitudeKey, 'AmplitudeKey');
}
