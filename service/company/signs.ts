/** A picture of one sign on a colour such as "#2d8a5f", under the media store. */
export const signPicture = (sign: string, colour: string) =>
  `signs/${colour.slice(1)}/${[...sign].map((letter) => letter.codePointAt(0)?.toString(16)).join('-')}.svg`;
