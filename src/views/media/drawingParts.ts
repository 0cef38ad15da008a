/** A part of a vector picture as it is written. */
export interface DrawingPart {
  readonly name: string;
  readonly attributes: ReadonlyMap<string, string>;
  /** Other parts, and text. */
  readonly inside: (DrawingPart | string)[];
}

/** Notes, declarations, tags and text. What is never closed goes on to the end of the file. */
const pieces =
  /<!--.*?(?:-->|$)|<!\[CDATA\[(.*?)(?:\]\]>|$)|<[?!][^>]*>?|<(\/?)(?:svg:)?([\w:-]+)(?![\w:-])((?:[^<>"']|"[^"]*"|'[^']*')*)>|([^<]+)/gs;

const entries = /([^\s=]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'))?/g;

/**
 * Reads a vector picture. A browser would do that as well, but some files of a few kB keep it busy for a minute.
 * The picture is written anew from what is found, so no harm comes from a file that can be read in two ways.
 */
export function readDrawing(text: string): DrawingPart | undefined {
  const file: DrawingPart = { name: '', attributes: new Map(), inside: [] };
  const open = [file];
  for (const [, data, end, name, given = '', words = ''] of text.matchAll(pieces)) {
    const around = open.at(-1) ?? file;
    if (!name) around.inside.push(data?.replaceAll('<', '&lt;') ?? words);
    else if (end) open.length -= name === around.name ? 1 : 0;
    else {
      const attributes = new Map<string, string>();
      for (const [, key = '', value, other = ''] of given.matchAll(entries)) {
        attributes.set(key.replace('xlink:', ''), value ?? other);
      }
      const part = { name, attributes, inside: [] };
      around.inside.push(part);
      if (!given.endsWith('/')) open.push(part);
    }
  }
  return partsIn(file).find(({ name }) => name === 'svg');
}

export const partsIn = ({ inside }: DrawingPart): readonly DrawingPart[] =>
  inside.filter((one) => typeof one !== 'string');
