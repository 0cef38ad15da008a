import type * as icons from 'ionicons/icons';

/** The name of a drawing. */
export type Sign = keyof typeof icons;

/** A picture of one sign on a colour such as "#2d8a5f", under the media store. */
export const signPicture = (sign: Sign, colour: string) => `signs/${colour.slice(1)}/${sign}.svg`;

/** The same for places that cut a picture to their own shape: whatever they leave, the sign stays whole. */
export const wideSignPicture = (sign: Sign, colour: string) =>
  `wide-signs/${colour.slice(1)}/${sign}.svg`;
