/** The longest post or comment that can be written here, and that is shown whole: some twenty pages. */
export const LONGEST_POST = 50_000;

/** The longest name, title or label. */
export const LONGEST_NAME = 1_000;

/** What each thing in a post, such as a file, takes of this room besides its words. */
const THING = 100;

/**
 * A browser needs a time that grows with the square of a word's length. After so many letters it is shown a
 * place where a line may end, since many signs only look like one.
 */
export const endlessWord = /([^ \t\r\n]{250}\p{M}{0,9})/gu;

/** A long text by other people, as it can be shown. */
export const readable = (text: string) =>
  shorten(text, LONGEST_POST).replace(endlessWord, '$1\u200b');

export const cut = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/** Cuts a text that takes more room than there is. */
export function shorten(text: string, room: number): string {
  const needed = roomFor(text);
  return needed > room ? cut(text, Math.floor((text.length * room) / needed)) : text;
}

/** What letters of another kind than those before take: a browser draws them by themselves. */
const TURN = 5;

/** The room that a text takes: its letters, and more where their kind keeps changing. */
export function roomFor(text: string): number {
  let turns = 0;
  let before = 0;
  for (let place = 0; place < text.length; place++) {
    const kind = kindOf(text.charCodeAt(place));
    if (kind === undefined || kind === before) continue;
    before = kind;
    turns += 1;
  }
  return text.length + turns * TURN;
}

/** Latin, East Asian, or one of the many others. Digits and signs go with any letters. */
function kindOf(letter: number): number | undefined {
  if (letter < 0x41 || (letter >= 0x2000 && letter < 0x2300)) return undefined;
  if (letter < 0x250 || letter >> 8 === 0x1e) return 0;
  return letter >= 0x2e80 && letter < 0xd800 ? 1 : letter >> 7;
}

const LONGEST_BEGINNING = 40;

/** The first words, which tell a text from others in a message. */
export const beginningOf = (text: string) =>
  cut(text.trim().replace(/\s+/g, ' '), LONGEST_BEGINNING);

/** The first of these things for which a post has room. */
export function fitting<T>(things: readonly T[], wordsOf: (thing: T) => string): readonly T[] {
  let room = LONGEST_POST;
  return things.filter((thing) => {
    room -= THING + wordsOf(thing).length;
    return room >= 0;
  });
}
