import type * as icons from 'ionicons/icons';

/** The name of an icon. */
export type IconName = keyof typeof icons;

/** Returns the path of an image in the media store, with an icon on a color such as "#2d8a5f". */
export const iconPicture = (icon: IconName, colour: string) =>
  `signs/${colour.slice(1)}/${icon}.svg`;

/** Returns the path of a wide image with more space around the icon, so that cropping doesn't cut it off. */
export const wideIconPicture = (icon: IconName, colour: string) =>
  `wide-signs/${colour.slice(1)}/${icon}.svg`;
