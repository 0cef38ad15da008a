import type { Attachment } from './post';

interface MaliciousPost {
  readonly text: string;
  readonly message?: string;
  readonly attachments?: readonly Attachment[];
}

const richTextBody = (text: string, block: object = {}, entityMap: object = {}) =>
  JSON.stringify({ blocks: [{ text, type: 'unstyled', ...block }], entityMap });

const notAString = { toString: 0, valueOf: 0 };
const wrongTypesText = 'Nothing here is of the kind that it should be.';
const overStyledText = 'Ten thousand styles.'.padEnd(10_000);

const overlongWord = `An endless word: ${'W'.repeat(5_000)}`;
const maliciousUrls = `Hundreds of addresses: ${'a@b.example '.repeat(600)}`;

/** An SVG with less than 1,000 characters that expands to a billion elements. */
const svgCopies = Array.from({ length: 9 }, (_, level) => {
  return `<g id="a${level + 1}">${`<use href="#a${level}"/>`.repeat(10)}</g>`;
});
const repeatedSvg = `<path id="a0" d="M0 0h1"/>${svgCopies.join('')}`;

const manyLines = '<path d="M0 0C900 90-900 200 300 300"/>'.repeat(1_000);
const manySquares = '<rect width="300" height="300"/>'.repeat(1_000);

/** SVG files that keep a browser busy for minutes. They are uploaded as photos. */
export const slowPictures = Object.entries({
  party: repeatedSvg,
  dashes: `<style>path{stroke:red;stroke-dasharray:.002}</style>${manyLines}`,
  clouds: `<filter id="f"><feTurbulence baseFrequency=".9" numOctaves="200"/></filter>
    <style>rect{filter:url(#f)}</style>${manySquares}`,
  shades: `${'<g opacity=".9">'.repeat(2_000)}${manySquares}${'</g>'.repeat(2_000)}`,
}).map(([name, drawing]) => ({
  path: `uploads/${name}.png`,
  content: `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300">${drawing}</svg>`,
}));

/** Posts that try to crash the app, to block it or to steal data. */
export const maliciousPosts: readonly MaliciousPost[] = [
  {
    text: wrongTypesText,
    message: richTextBody(
      wrongTypesText,
      {
        data: { textAlignment: notAString },
        entityRanges: [
          { key: 0, offset: 0, length: 7 },
          { key: 1, offset: 8, length: 4 },
          { key: '__proto__', offset: 13, length: 2 },
        ],
      },
      {
        0: { type: 'LINK', data: { url: { link: notAString, title: notAString } } },
        1: { type: 'mention', data: { mention: { name: notAString, user_id: notAString } } },
      },
    ),
  },
  {
    text: overStyledText,
    message: richTextBody(overStyledText, {
      inlineStyleRanges: Array.from(overStyledText, (_, offset) => ({
        offset,
        length: 1,
        style: 'BOLD',
      })),
    }),
  },
  {
    text: 'A picture that wants to know who you are.',
    attachments: [
      {
        name: 'You.png',
        type: 'image/png',
        source: 'https://stranger.example/chef/media/download/you.png',
      },
    ],
  },
  {
    text: 'A picture without an end.',
    attachments: slowPictures.map(({ path }) => ({
      name: path,
      type: 'image/png',
      source: `media/download/${path}`,
    })),
  },
  { text: overlongWord, message: richTextBody(overlongWord) },
  { text: maliciousUrls, message: richTextBody(maliciousUrls) },
  {
    text: '<img src=x onerror=alert(1)> is text.',
    message: richTextBody(
      '<img src=x onerror=alert(1)> is text.',
      { entityRanges: [{ key: 0, offset: 32, length: 4 }] },
      { 0: { type: 'LINK', data: { url: 'javascript:alert(1)' } } },
    ),
  },
];
