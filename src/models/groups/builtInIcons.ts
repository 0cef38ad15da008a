import { COMPANY_BOARD_SITE, GROUP_ICON_SITE } from '#/core/config/environment';

const iconUrl = (number: string) =>
  `${GROUP_ICON_SITE}enterprise2/icons/groupsDefaultIcons/groupdefault${number}.png`;

/** The URLs of the built-in group icons. The app contains these images. */
const iconUrls = [
  `${COMPANY_BOARD_SITE}enterprise2/icons/company-board.png`,
  ...['02', '03', '04', '05', '06', '07', '10', '12'].map(iconUrl),
] as const;

/** Returns the URL of a built-in icon. An invalid index returns the first one. */
export const builtInIconUrl = (index: number): string => iconUrls[index] ?? iconUrls[0];

const urlPath = (url: string) => url.replace(/^https?:\/\/[^/]*/, '').replace(/\?.*/, '');
const iconPaths = iconUrls.map(urlPath);

/**
 * Returns the index of a built-in icon, or -1 for other images. Companies use different hosts for the icons.
 */
export const builtInIconIndex = (url: string): number => iconPaths.indexOf(urlPath(url));
