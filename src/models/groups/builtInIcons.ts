import { COMPANY_BOARD_SITE, GROUP_ICON_SITE } from '#/core/config/environment';

const iconUrl = (number: string) =>
  `${GROUP_ICON_SITE}enterprise2/icons/groupsDefaultIcons/groupdefault${number}.png`;

/** The pictures that a group can have without one of its own. The app has drawings of them. */
const iconUrls = [
  `${COMPANY_BOARD_SITE}enterprise2/icons/company-board.png`,
  ...['02', '03', '04', '05', '06', '07', '10', '12'].map(iconUrl),
] as const;

/** How a group carries the built-in picture with this index; the first one where there is no other. */
export const builtInIconUrl = (index: number): string => iconUrls[index] ?? iconUrls[0];

const urlPath = (address: string) => address.replace(/^https?:\/\/[^/]*/, '').replace(/\?.*/, '');
const iconPaths = iconUrls.map(urlPath);

/** Which built-in picture that is; -1 for any other. Companies keep them on hosts of their own. */
export const builtInIconIndex = (address: string): number => iconPaths.indexOf(urlPath(address));
