import { COMPANY_BOARD_SITE, GROUP_ICON_SITE } from '#/core/config/environment';

const icon = (number: string) =>
  `${GROUP_ICON_SITE}enterprise2/icons/groupsDefaultIcons/groupdefault${number}.png`;

/** The pictures that a group can have without one of its own. The app has drawings of them. */
const addresses = [
  `${COMPANY_BOARD_SITE}enterprise2/icons/company-board.png`,
  ...['02', '03', '04', '05', '06', '07', '10', '12'].map(icon),
] as const;

/** How a group carries the built-in picture with this index; the first one where there is no other. */
export const builtInIconAddress = (index: number): string => addresses[index] ?? addresses[0];

const pathOf = (address: string) => address.replace(/^https?:\/\/[^/]*/, '').replace(/\?.*/, '');
const paths = addresses.map(pathOf);

/** Which built-in picture that is; -1 for any other. Companies keep them on hosts of their own. */
export const builtInIconAt = (address: string): number => paths.indexOf(pathOf(address));
