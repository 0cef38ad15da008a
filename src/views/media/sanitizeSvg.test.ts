import { expect, test } from 'vitest';
import { sanitizeSvg } from './sanitizeSvg';

const svg = (inside: string, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg"${attributes}>${inside}</svg>`;

test.each([
  [
    'what a drawing program writes around a picture',
    `<?xml version="1.0"?><!DOCTYPE svg [<!ENTITY ns "http://www.w3.org/2000/svg">]>
    <svg:svg xmlns:svg="&ns;" viewBox="0 0 9 9"><!-- <path/> --><x:view/><svg:path d='M0 0h9' x:d="M1 1"/></svg:svg>`,
    '<path d="M0 0h9"></path>',
    ' viewBox="0 0 9 9"',
  ],
  [
    'styles in sheets, in the order in which they count',
    svg(
      '<style><![CDATA[#a{fill:red}.b,.c{fill:blue;filter:url(#f)}@media print{.c{fill:none}}path{stroke:url(#g)}]]></style><path id="a" class="c"/>',
    ),
    '<path style="stroke:url(#g);fill:blue;fill:red;"></path>',
  ],
  [
    'a part that stands in several places',
    svg('<defs><path id="p" d="M0 0h9"/></defs><use xlink:href="#p" x="5"/>'),
    '<defs></defs><g x="5" transform=" translate(5 0)"><path d="M0 0h9"></path></g>',
  ],
  [
    'clips and gradients, also those that say “the same as that one”',
    svg(
      `<rect id="r"/><clipPath id="c"><use href="#r"/></clipPath><radialGradient id="h"><stop/></radialGradient>
      <linearGradient id="g" href="#h"/><path clip-path="url(#c)" fill="url(#g)"/>`,
    ),
    '<rect></rect><clipPath id="c"><rect></rect></clipPath><radialGradient id="h"><stop></stop></radialGradient><linearGradient id="g" href="#h"></linearGradient><path clip-path="url(#c)" fill="url(#g)"></path>',
  ],
  [
    'nothing that runs, loads, or is drawn in a way of its own',
    svg(
      `<script>x()</script><foreignObject><p/></foreignObject><image href="data:image/svg+xml,x"/><mask id="m"/>
      <path onclick="x()" mask="url(#m)" fill="url(https://a.example)" style="filter:blur(9px);fill:u\\rl(x)"/><text>a &amp; b &lt; c</text>`,
    ),
    '<path></path><text font-family="sans-serif">a &amp; b &lt; c</text>',
  ],
])('of a picture stays %s', (_, picture, inside, attributes = '') => {
  const drawn = sanitizeSvg(picture)?.replace(/>\s+</g, '><');
  expect(drawn).toBe(svg(inside, attributes));
});

/** Nested copies: less than 1,000 characters that expand to a billion elements. */
const copies = Array.from({ length: 9 }, (_, level) => {
  return `<g id="a${level + 1}">${'<use href="#a_"/>'.replace('_', String(level)).repeat(10)}</g>`;
});
const circle = '<circle r="99" stroke="red"/>';
const turning =
  '<animateTransform attributeName="transform" type="rotate" from="0" to="360" dur="3s"/>';

test.each([
  ['copies of copies', `<path id="a0" d="M0 0h1"/>${copies.join('')}`],
  ['a part that contains itself', '<g id="a"><use href="#a"/></g>'],
  ['clips on clips', '<clipPath id="a"><path clip-path="url(#a)"/></clipPath>'],
  [
    'a clip of many corners for many parts',
    `<clipPath id="a"><path d="${'M1 1'.repeat(1_000)}"/></clipPath>${'<path clip-path="url(#a)"/>'.repeat(20)}`,
  ],
  [
    'a gradient of many colours for the parts of a group',
    `<linearGradient id="a">${'<stop/>'.repeat(50)}</linearGradient><g fill="url(#a)">${circle.repeat(100)}</g>`,
  ],
  ['hundreds of pale groups', `${'<g opacity=".9">'.repeat(400)}${circle}${'</g>'.repeat(400)}`],
  ['hundreds of parts that turn', `<g>${turning}${circle.repeat(500)}</g>`],
  ['an endless line', `<path stroke="red" d="${'M1 1'.repeat(50_000)}"/>`],
  ['hundreds of emoji', `<text font-size="900">${'🎉'.repeat(200)}</text>`],
  ['an endless text', `<text>${'a'.repeat(10_000)}</text>`],
  ['a text of blanks', `<text>${' '.repeat(70_000)}</text>`],
  ['a font for each blank', `<text>${'<tspan font-size="9">\u3000</tspan>'.repeat(100)}</text>`],
  ['hundreds of pictures in a picture', '<svg>'.repeat(400) + '</svg>'.repeat(400)],
])('%s would never be drawn to the end', (_, inside) => {
  expect(() => sanitizeSvg(svg(inside))).toThrow(/too long|call stack/);
});

test('a picture makes no browser look for fonts or join the shapes of a clip', () => {
  const letters = '<text font-family="A,B" x="1ex" style="font-family:C;stroke-width:1lh">a</text>';
  const clip = '<clipPath id="c"><title/><path d="M0.123456 1"/><path d="M9 9"/></clipPath>';
  expect(sanitizeSvg(svg(letters + clip))).toBe(
    svg(
      '<text font-family="sans-serif">a</text><clipPath id="c"><path d="M0.123 1"></path></clipPath>',
    ),
  );
});

test('hundreds of parts at rest are a picture like any other', () => {
  expect(sanitizeSvg(svg(circle.repeat(500)))).toContain('<circle');
});

test.each(['<', '<!--', '<a ', '<g>', `<a "<a '`, '<svg a'])(
  'a file of nothing but "%s" is no picture',
  (text) => {
    expect(() => sanitizeSvg(text.repeat(100_000 / text.length))).toThrow();
  },
);

test.each(['a\r', '{', '@a{b{', '@', '/*'])(
  'a style sheet of nothing but "%s" is read without a pause',
  (text) => {
    const sheet = text.repeat(100_000 / text.length);
    expect(sanitizeSvg(svg(`<style>${sheet}</style>`))).toBe(svg(''));
  },
);
